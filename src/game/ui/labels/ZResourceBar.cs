/*
 * Fills its object with a copy of the template named after the resource type and decides what a
 * click on it does. OnCreate builds the bar, may withdraw needButton, and then either binds the
 * default click or removes the button. SetOnClick afterwards replaces that default, as both go
 * through BindClick. Clicks end in a level event on the bus or in a dialog of ZUIManager.
 */
namespace Orvane;

/// <summary>One counter with its icon and a way to get more, made from the template of its type.</summary>
public sealed class ZResourceBar : Component
{
    /// <summary>
    /// The member names are part of the template path, so Coin loads "Prefabs/Coin"; renaming one
    /// needs its template renamed too.
    /// </summary>
    public enum ResourceBarType
    {
        Coin = 0,
        Gem = 1,
        Energy = 2,
        OwlCoin = 3,
        Mushroom = 4,
        Count = 5,
    }

    private const string ResourceBarPath = "Prefabs/";
    private const int FirstDeepLevel = 30;

    private Button? _resourceBarButton;
    private Action? _onClick;
    private bool _showSale;

    [Authored] public ResourceBarType resourceBarType { get; set; }
    /// <summary>
    /// OnCreate can only turn this off, never on: Coin and Mushroom lose it while the level is not
    /// above M3DirectEnter.
    /// </summary>
    [Authored] public bool needButton { get; set; }

    public void SetOnClick(Action action)
    {
        if (!needButton)
            return;
        _onClick = action;
        BindClick();
    }

    public void ShowSale()
    {
        // Kept for OnCreate, which applies it if the bar is not built yet.
        _showSale = true;
        if (_resourceBarButton?.Node.Find("sale") is { } sale)
            sale.Object.Active = true;
    }

    protected override void OnCreate()
    {
        if (Assets.Load<Template>(ResourceBarPath + resourceBarType)?.Copy(Object) is not { } bar)
            return;
        CommonUtils.Normalize(bar.Node);
        if (bar.Node.Find("sale") is { } sale)
            sale.Object.Active = _showSale;
        _resourceBarButton = bar.Get<Button>();
        // Nothing promises more where a click leads nowhere, or into a level without a question.
        needButton &= resourceBarType switch
        {
            ResourceBarType.Gem => false,
            ResourceBarType.OwlCoin => HasDeepLevel,
            ResourceBarType.Coin or ResourceBarType.Mushroom => ZGameRuntime.UserData.GetLevel() > ZGameRuntime.TableGameConfig.M3DirectEnter,
            _ => true,
        };
        if (needButton)
        {
            _onClick = DefaultClick();
            BindClick();
        }
        else
        {
            _resourceBarButton?.Destroy();
            _resourceBarButton = null;
        }
        if (bar.Node.Find("add") is { } add)
            add.Object.Active = needButton;
    }

    private void BindClick()
    {
        if (_resourceBarButton is null || _onClick is null)
            return;
        // Cleared first, so that a new action replaces the old one instead of running beside it.
        _resourceBarButton.Click.Clear();
        _resourceBarButton.Click.Add(() => _onClick());
    }

    /// <summary>Where the player gets more of it.</summary>
    private Action? DefaultClick() => resourceBarType switch
    {
        ResourceBarType.Coin or ResourceBarType.Mushroom => static () =>
            ZEventManager.Instance.Send(EraseLevelPrepare.Create(ZGameRuntime.UserData.GetLevel(), false)),
        ResourceBarType.Energy => static () => ZUIManager.Instance.PushDialogIfNotExist("Main_Buy_Energy_Dialog"),
        ResourceBarType.OwlCoin => OpenDeepLevel,
        _ => null,
    };

    /// <summary>Levels that give owl coins, and that the player may play again.</summary>
    private static bool HasDeepLevel => ZGameRuntime.UserData.GetFinishedLevel() >= FirstDeepLevel;

    private static void OpenDeepLevel()
    {
        var finished = ZGameRuntime.UserData.GetFinishedLevel();
        // Rounds down to a multiple of ten: 37 finished levels give 30. HasDeepLevel keeps the
        // result from falling below 30.
        ZEventManager.Instance.Send(EraseLevelPrepare.Create(finished - finished % 10, true));
    }
}
