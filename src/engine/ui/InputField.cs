namespace Orvane.Engine;

public class InputField : Component
{
    public string Text { get; set; } = null!;
    public Label? Label { get; set; }
    public Label? Placeholder { get; set; }
    public event Action<string>? Changed { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public event Action<string>? Ended { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}
