/*
 * Fills the page with the title, description and picture from a booster's table row; the dialog
 * switches the page off and on before it calls Init.
 */
namespace ZMatch3;

/// <summary>Tells what the armed booster does.</summary>
public sealed class ZBoosterGuidePage : ZComponentBase
{
    [Authored] public Label boosterName { get; set; } = null!;
    [Authored] public Label boosterDesc { get; set; } = null!;
    [Authored] public Image icon { get; set; } = null!;

    public void Init(ZTableBooster.Entry? entry)
    {
        // Without a row the page keeps what it showed before.
        if (entry is null)
            return;
        ZLocalizeLabel.SetText(boosterName, entry.Title);
        ZLocalizeLabel.SetText(boosterDesc, entry.Desc);
        icon.Sprite = ZResourceManager.Instance.CreateSync<Sprite>(entry.Resource);
    }
}
