namespace ZMatch3;

/// <summary>Marks the camera that draws the board.</summary>
public sealed class ZEraseCamera : Singleton<ZEraseCamera>
{
    private Camera? _eraseCamera;

    public Camera? eraseCamera => _eraseCamera ??= Object.Get<Camera>();

    public void SetEnable(bool value) => Object.Active = value;
}
