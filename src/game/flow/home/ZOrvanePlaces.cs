namespace Orvane;

/// <summary>The way into the deep woods.</summary>
public sealed class ZOrvaneDeep : ZBehaviourBase, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GetEventComp().Send<ClickOrvaneDeep>();
}

/// <summary>The mushrooms, where targets are improved.</summary>
public sealed class ZOrvaneMushroom : ZBehaviourBase, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GetEventComp().Send<ClickMushroom>();
}

/// <summary>The tent, where energy comes back.</summary>
public sealed class ZOrvaneTent : ZBehaviourBase, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => GetEventComp().Send<ClickTent>();
}
