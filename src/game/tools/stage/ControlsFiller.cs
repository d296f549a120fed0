/*
 * Wires each control to a visible reply when the template is filled. The handlers capture the
 * shown object and keep their state in locals or in the controls themselves.
 */
namespace Orvane;

/// <summary>Lets the gallery's controls answer.</summary>
public sealed class ControlsFiller : IStageFiller
{
    public string Template => "Controls";

    public void Fill(SceneObject shown)
    {
        // The "!" marks check nothing: a path or component missing from the template ends in a
        // null reference, here or at first use.
        T Get<T>(string path) where T : class => shown.Node.Find(path)!.Object.Get<T>()!;

        var clicks = 0;
        Get<Button>("go").Click.Add(() => Get<Label>("count").Text = $"clicked {++clicks} times");

        Get<Toggle>("switch").Changed += on =>
        {
            Get<Image>("switch").Sprite = Assets.Load<Sprite>(on ? "UI/Kit/toggle-on" : "UI/Kit/toggle-off");
            Get<Label>("switchText").Text = on ? "on" : "off";
        };
        // Each handler captures its own name, so each toggle switches only its own mark.
        foreach (var name in (string[])["one", "two", "three"])
            Get<Toggle>("group/" + name).Changed += on => shown.Node.Find($"group/{name}/chosen")!.Object.Active = on;

        Get<InputField>("field").Ended += text => Get<Label>("fieldText").Text = text.Length > 0 ? $"Hello {text}!" : "Enter ends it";

        var progress = Get<Slider>("progress");
        Get<Button>("less").Click.Add(() => progress.Value -= 0.1f);
        Get<Button>("more").Click.Add(() => progress.Value += 0.1f);
    }
}
