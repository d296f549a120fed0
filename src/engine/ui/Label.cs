namespace Orvane.Engine;

public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public class Label : Graphic
{
    public string Text { get; set; } = null!;
    public Font? Font { get; set; }
    public float FontSize { get; set; }
    public bool Bold { get; set; }
    public Align Align { get; set; }
    public bool Wrap { get; set; }
    public bool Fit { get; set; }
    public float PreferredWidth => throw new NotImplementedException();
    public float PreferredHeight => throw new NotImplementedException();
    public event Action<string>? LinkClicked { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}
