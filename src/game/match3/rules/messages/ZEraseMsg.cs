namespace ZMatch3;

public sealed class ZEraseMsg
{
    public string msg = "";
    public int color;
}
