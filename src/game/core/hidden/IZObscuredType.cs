namespace ZAntiCheat;

/// <summary>A hidden value as the save file sees it: read back from its plain text.</summary>
public interface IZObscuredType
{
    void Init(string value);
}
