namespace Orvane;

/// <summary>A target with the level it is improved to.</summary>
public class ImproveTargetData
{
    public ZLvTarget target;
    public int level;

    public ImproveTargetData()
    {
    }

    public ImproveTargetData(ImproveTargetData other)
    {
        target = other.target;
        level = other.level;
    }
}
