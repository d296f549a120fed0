namespace ZAntiCheat;

/// <summary>A hidden value that can be set from the text of its plain value.</summary>
public interface IZObscuredType
{
    void Init(string value);
}
