namespace ZMatch3;

/// <summary>The mark of a special piece that a skill is about to place.</summary>
public sealed class ZErasePreSkillView : Component
{
    [Authored] public ClipPlayer ani { get; set; } = null!;
    [Authored] public SpriteView item { get; set; } = null!;

    public void Init(ZElementName booster)
    {
        item.Sprite = ZEraseManager.Instance.GetElementResource(booster);
        item.Enabled = item.Sprite is not null;
    }

    public void PlayAnimation(string animationName) => ani.Play(animationName);
}
