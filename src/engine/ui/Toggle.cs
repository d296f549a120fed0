namespace Orvane.Engine;

public class Toggle : Button
{
    public bool IsOn { get; set; }
    public SceneObject? Group { get; set; }
    public event Action<bool>? Changed { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}
