/*
 * Answers each ClickOwl with the coming-soon tip, whatever the event carries.
 */
namespace Orvane;

/// <summary>The owl's shop.</summary>
public sealed class ZOwlShopLogic : ZLogicBase
{
    protected override void registerEvents() => GetEventComp().Listen<ClickOwl>(static _ => ZComingSoon.Tip());
}
