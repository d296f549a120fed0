namespace GameEvents;

/// <summary>Queues a picture of praise, named by the text.</summary>
public sealed class PromptShowImage : ZGameEventBase<PromptShowImage>
{
    public string text = null!;
    public ZCommonPromptLayer.PromptUnit.Callback? callback;

    public static PromptShowImage Create(string text, ZCommonPromptLayer.PromptUnit.Callback? callback)
    {
        var e = Create();
        e.text = text;
        e.callback = callback;
        return e;
    }
}

/// <summary>Shows what an item is in a bubble at a place, opening to the other side if asked.</summary>
public sealed class ShowItemInfo : ZGameEventBase<ShowItemInfo>
{
    public int itemId;
    public Vector3 position;
    public bool contrary;
    public ZCommonItem? owner;

    public static ShowItemInfo Create(int itemId, Vector3 position, bool contrary, ZCommonItem? owner)
    {
        var e = Create();
        e.itemId = itemId;
        e.position = position;
        e.contrary = contrary;
        e.owner = owner;
        return e;
    }
}

/// <summary>Lets items fly to their labels; the callback gets the id of each that has landed.</summary>
public sealed class PlayAddItemsAnimation : ZGameEventBase<PlayAddItemsAnimation>
{
    public ItemData[] items = null!;
    public Vector3[]? startPositions;
    public Action<int>? onFinish;

    public static PlayAddItemsAnimation Create(ItemData[] items, Vector3[]? startPositions, Action<int>? onFinish)
    {
        var e = Create();
        e.items = items;
        e.startPositions = startPositions;
        e.onFinish = onFinish;
        return e;
    }

    /// <summary>The items by id, each with its count.</summary>
    public static PlayAddItemsAnimation Create(Dictionary<int, int> items, Vector3[]? startPositions, Action<int>? onFinish) =>
        Create([.. items.Select(item => new ItemData { itemId = item.Key, count = item.Value })], startPositions, onFinish);

    public static PlayAddItemsAnimation Create(int itemId, int count, Vector3 startPosition, Action<int>? onFinish) =>
        Create([new ItemData { itemId = itemId, count = count }], [startPosition], onFinish);
}

/// <summary>Covers the screen, runs <see cref="fadeIn"/>, clears it again and runs <see cref="fadeOut"/>.</summary>
public sealed class LoadingFade : ZGameEventBase<LoadingFade>
{
    public enum LoadType
    {
        EnterLevel = 0,
        EnterTreasure = 1,
        EnterOrvane = 2,
    }

    public LoadType loadType;
    public Action fadeIn = null!;
    public Action fadeOut = null!;

    public static LoadingFade Create(LoadType loadType, Action fadeIn, Action fadeOut)
    {
        var e = Create();
        e.loadType = loadType;
        e.fadeIn = fadeIn;
        e.fadeOut = fadeOut;
        return e;
    }
}

/// <summary>Shows a floating tip, in place of one that still shows. The text is already translated.</summary>
public sealed class PromptShowTip : ZGameEventBase<PromptShowTip>
{
    public string text = null!;

    public static PromptShowTip Create(string text)
    {
        var e = Create();
        e.text = text;
        return e;
    }
}

/// <summary>Hides the tip at once.</summary>
public sealed class CloseTip : ZGameEventBase<CloseTip>;
