namespace ZMatch3;

public static class ZMsgUtil
{
    public static ZEraseMsgHandleType MsgHandleType(ZEraseElement element, string msg, int color) => throw new NotImplementedException();
}
