/*
 * Sends rewards from where they were earned to the counter that shows them. FlyItems starts them
 * one after another, and FlyResource asks GetTargetByFlyType for a visible landing place at the
 * moment each one starts. It then moves a copy of flyEffect along a curve and has the target play
 * its arrival effect. Without a target, PlayAddItemAnimation shows the item instead.
 */
namespace Orvane;

// Rewards that fly to their counters.
public sealed partial class ZCommonPromptLayer
{
    private const string FlyTween = "prompt_fly_res";
    private const float NextItem = 0.15f;
    private const float CircleRadius = 200;

    private void FlyItems(ItemData[] items, Vector3[]? startPositions, Action<int>? onFinish)
    {
        var sequence = new Sequence();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            // An item without a positive count takes no time slot and gets no callback.
            if (item.count <= 0)
                continue;
            // Too few positions are made up for by the last one: with two positions and four
            // items, the third and fourth also start at the second.
            var start = startPositions is { Length: > 0 } ? startPositions[Math.Min(i, startPositions.Length - 1)] : Vector3.Zero;
            // A start of zero counts as no place given. The offset depends on the index, to spread
            // the items around the centre.
            if (start == Vector3.Zero)
                start += CommonUtils.GetCirclePosOffset(i, CircleRadius);
            sequence.Call(() => FlyResource(item, start, onFinish)).Wait(NextItem);
        }
        // Named like the flights, so that the end of a level does not take the rewards that have yet to start.
        sequence.On(this).Named(FlyTween).Play();
    }

    /// <summary>
    /// The callback comes when the item has landed. Where no counter is in sight it appears by itself; what is no item does
    /// nothing.
    /// </summary>
    public void FlyResource(ItemData item, Vector3 fromPos, Action<int>? onFinish)
    {
        var row = ZTableManager.Instance.GetItemByID(item.itemId);
        var target = row is null ? null : GetTargetByFlyType(row.Type);
        if (row is not null && target is null)
        {
            PlayAddItemAnimation(item, new Vector2(fromPos.X, fromPos.Y), onFinish);
            return;
        }
        if (target is null)
        {
            onFinish?.Invoke(item.itemId);
            return;
        }
        // A target is only looked up for a row that exists, so the row can't be null here.
        var (startSound, endSound) = Sounds(row!.Type);
        var targetNode = target.GetFlyTarget().Node;
        var copy = flyEffect.Copy(flyEffect.Node.Parent?.Object);
        copy.Active = true;
        if (copy.Get<ZFlyResource>()?.Init(item.itemId, item.count) != true)
        {
            copy.Destroy();
            onFinish?.Invoke(item.itemId);
            return;
        }
        copy.Node.Position = fromPos;
        var to = targetNode.Position;
        var way = to - fromPos;
        // The way turned by a quarter, with its sign chosen so that the flight goes sideways first
        // and then up or down. Ways of (100, 200) and (100, -200) put the control point at (90,
        // 80) and (90, -80) from the start.
        var aside = new Vector3(-way.Y, way.X, 0);
        if (way.X * way.Y > 0)
            aside = -aside;
        var control = fromPos + 0.5f * way + 0.2f * aside;

        var sequence = new Sequence();
        sequence.Insert(0, At(() => GetEventComp().Send(PlayAudio.Create(startSound))));
        sequence.Insert(0.5f, At(() => GetEventComp().Send(PlayAudio.Create("ui_resource_fly"))));
        // Begins at 0.5 and takes 0.7 seconds, so it ends at 1.2, when the landing sound and
        // effect are due. Change these times together.
        sequence.Insert(0.5f, Tween.Run(0f, 1f, 0.7f, Fly).Eased(Ease.InSine));
        sequence.Insert(1.2f, At(() =>
        {
            GetEventComp().Send(PlayAudio.Create(endSound));
            if (target.Exists() && copy.Exists())
                target.PlayAddEffect(to);
        }));
        sequence.Insert(1.3f, At(() =>
        {
            if (copy.Exists())
                copy.Active = false;
            // Outside the check on purpose: the callback comes even if the copy was destroyed on
            // its way, so a caller waiting for it can go on.
            onFinish?.Invoke(item.itemId);
        }));
        sequence.Insert(1.8f, At(() =>
        {
            if (copy.Exists())
                copy.Destroy();
        }));
        sequence.Named(FlyTween).Play();
        targetNode.Object.Above<ZGameDialogBase>()?.SetFlyFx(copy);

        void Fly(float t)
        {
            if (!copy.Exists())
                return;
            if (!targetNode.Object.Exists())
            {
                copy.Destroy();
                return;
            }
            // The end is read anew at each step, so the flight follows a counter that moves; the
            // control point stays as it was at the start.
            copy.Node.Position = CommonUtils.CalculateCubicBezierPoint(t, fromPos, control, targetNode.Position);
        }
    }

    /// <summary>The counter for a type that lies in front of all others; none when all are covered.</summary>
    public ZUserResourceTarget? GetTargetByFlyType(ZUserData.ItemType type)
    {
        var root = ZUIManager.Instance.Object;
        // Types without a case of their own land at the bag. A target outside any dialog needs no
        // test for being covered.
        IEnumerable<ZUserResourceTarget> targets = type switch
        {
            ZUserData.ItemType.COIN => root.Below<ZUserCoinLabel>(),
            ZUserData.ItemType.GEM => root.Below<ZUserGemLabel>(),
            ZUserData.ItemType.ENERGY => root.Below<ZUserEnergyLabel>(),
            _ => root.Below<ZUserBagTarget>(),
        };
        // Below answers in drawing order.
        return targets.LastOrDefault(one => one.isTarget && one.Enabled && one.Object.ActiveInTree
            && (one.Object.Above<ZGameDialogBase>() is not { } dialog || !dialog.isClosing && !ZUIManager.Instance.IsCovered(dialog)));
    }

    /// <summary>
    /// The first sound comes as the copy appears, the second as it lands 1.2 seconds later.
    /// </summary>
    private static (string Start, string End) Sounds(ZUserData.ItemType type) => type switch
    {
        ZUserData.ItemType.COIN => ("ui_coin", "ui_coin"),
        ZUserData.ItemType.GEM => ("ui_gem", "ui_gem_add"),
        ZUserData.ItemType.ENERGY => ("ui_energy", "ui_energy_add"),
        _ => ("ui_item", "ui_item"),
    };
}
