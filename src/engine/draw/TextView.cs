namespace Orvane.Engine;

public sealed class TextView : Renderer
{
    public string Text { get; set; } = null!;
    public Font? Font { get; set; }
    public float FontSize { get; set; }
}
