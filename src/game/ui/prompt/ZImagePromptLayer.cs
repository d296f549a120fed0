using ZUIEvents;

namespace Orvane;

/// <summary>Shows pictures of praise, one after the other. Each is a child with the name that the event gives.</summary>
public sealed class ZImagePromptLayer : ZComponentBase
{
    private const float ShownSeconds = 2;

    private readonly Queue<ZCommonPromptLayer.PromptUnit> _promptTextQueue = [];
    private Node? _target;
    private int _count;

    protected override void OnCreate()
    {
        foreach (var child in Node.Children)
            child.Object.Active = false;
    }

    protected override void OnStart()
    {
        // The layer lies over all dialogs: praise must not cover what the player has opened.
        GetEventComp().Listen<PromptShowImage>(e =>
        {
            if (ZUIManager.Instance.GetTop() is null or { dialogName: "Game_Dialog" })
                _promptTextQueue.Enqueue(new ZCommonPromptLayer.PromptUnit { text = e.text, callback = e.callback });
        });
        GetEventComp().Listen<DialogPush>(_ =>
        {
            _promptTextQueue.Clear();
            if (_target is { } shown)
                shown.Object.Active = false;
        });
    }

    protected override void OnFrame()
    {
        if (_promptTextQueue.Count > 0 && _target is not { Object.Active: true })
            Show(_promptTextQueue.Dequeue());
    }

    private void Show(ZCommonPromptLayer.PromptUnit unit)
    {
        _target = Node.Find(unit.text);
        if (_target is not { } target)
            return;
        target.Object.Active = true;
        var shown = ++_count;
        this.Delay(ShownSeconds, () =>
        {
            // A dialog may have cut it short, and the next be on the screen by now.
            if (shown != _count)
                return;
            target.Object.Active = false;
            unit.callback?.Invoke(unit.text);
        });
    }
}
