namespace Orvane;

/// <summary>A chest on the treasure map. It opens when the player comes back from the last step before it.</summary>
public sealed class ZChestPoint : ZComponentBase
{
    [Authored] public ZChest chest { get; set; } = null!;
    /// <summary>Counts the steps won on the way to this chest, while it is the next one.</summary>
    [Authored] public SceneObject key { get; set; } = null!;
    [Authored] public Label keyLabel { get; set; } = null!;
    /// <summary>1 to 4.</summary>
    [Authored] public int chestIndex { get; set; }

    public void Init()
    {
        var isNext = ZOrvaneTreasureHelper.GetChestIndex() == chestIndex && !ZOrvaneTreasureHelper.IsChestUnlock(chestIndex);
        key.Active = isNext;
        if (isNext)
            keyLabel.Text = $"{ZOrvaneTreasureHelper.GetKeyCount()} / {ZOrvaneTreasureHelper.GetKeysOfChest(chestIndex)}";
        chest.kind = chestIndex;
        chest.look = ZOrvaneTreasureHelper.OrvaneTreasureData.HaveClaimed(chestIndex) ? ZChest.Look.Empty
            : ZOrvaneTreasureHelper.IsChestUnlock(chestIndex) ? ZChest.Look.Ready : ZChest.Look.Shut;
    }

    /// <summary>Tells what a shut chest holds.</summary>
    public void OnChest()
    {
        if (!ZOrvaneTreasureHelper.IsChestUnlock(chestIndex))
            GetEventComp().Send(PreViewChestReward.Create(chestIndex, Node.Position));
    }

    protected override void OnStart()
    {
        GetEventComp().Listen<DebugOrvaneTreasureLevel>(_ => Init());
        GetEventComp().Listen<TriggerOpenChest>(e =>
        {
            if (ZOrvaneTreasureHelper.IsChestWaiting(chestIndex))
                e.callback(this);
        });
    }

    protected override void OnEnable() => Init();
}
