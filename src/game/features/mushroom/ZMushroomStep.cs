namespace Orvane;

/// <summary>A reward of the ladder as it stands in the row before the mushroom ring.</summary>
public sealed class ZMushroomStep : ZComponentBase
{
    [Authored] public ZChest chest { get; set; } = null!;
    [Authored] public Label priceLabel { get; set; } = null!;
    [Authored] public SceneObject claimed { get; set; } = null!;
    /// <summary>Falls on the reward that the player looks at.</summary>
    [Authored] public SceneObject light { get; set; } = null!;

    public void Init(ZTableMushroom.Entry reward, bool isClaimed, bool isShown)
    {
        chest.kind = reward.ChestIndex;
        var look = isClaimed ? ZChest.Look.Empty : ZChest.Look.Shut;
        if (chest.look != look)
            chest.look = look;
        priceLabel.Text = reward.MushroomCount.ToString();
        claimed.Active = isClaimed;
        light.Active = isShown;
    }
}
