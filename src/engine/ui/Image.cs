namespace Orvane.Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

public enum FillWay { Right, Left, Up, Down, Clockwise }

public class Image : Graphic
{
    public Sprite? Sprite { get; set; }
    public Sprite? OverrideSprite { get; set; }
    public ImageKind Kind { get; set; }
    public float Fill { get; set; }
    public FillWay FillWay { get; set; }
}
