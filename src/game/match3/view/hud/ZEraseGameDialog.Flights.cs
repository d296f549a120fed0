namespace ZMatch3;

// Where the effects of the board fly to, and what answers their arrival.
public sealed partial class ZEraseGameDialog
{
    /// <summary>The world position of a target's icon.</summary>
    public Vector3 GetTargetPosition(ZLvTarget target) => throw new NotImplementedException();

    /// <summary>The size of a target's icon in the world.</summary>
    public Vector2 GetTargetSize(ZLvTarget target) => throw new NotImplementedException();
    public void PlayTargetCollect(ZLvTarget target) => throw new NotImplementedException();
    public Vector3 GetMoveOrTimePosition() => throw new NotImplementedException();

    /// <summary>Added moves or seconds have arrived.</summary>
    public void PLayMoveOrTime() => throw new NotImplementedException();
    public Vector3 GetSubscriptPosition() => throw new NotImplementedException();
    public void PlaySubscriptCollect() => throw new NotImplementedException();

    /// <summary>The plane takes off for the board.</summary>
    public void PowerPrepare() => throw new NotImplementedException();

    /// <summary>The plane is back.</summary>
    public void PowerEnd() => throw new NotImplementedException();
}
