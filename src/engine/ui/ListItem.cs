namespace Orvane.Engine;

public sealed class ListItem : Component
{
    public int Index => throw new NotImplementedException();
    public bool SetUp { get; set; }
    public float Spacing { get; set; }
}
