namespace ZMatch3;

/// <summary>A small number drawn with pictures of digits.</summary>
public sealed class ZEraseNumView : Component
{
    // The last number with a picture of its own.
    private const int WHOLE = 10;

    [Authored] public SpriteView tenDigit { get; set; } = null!;
    [Authored] public SpriteView unitDigit { get; set; } = null!;

    public void SetNum(int num)
    {
        num = Math.Clamp(num, 0, 99);
        tenDigit.Object.Active = num > WHOLE;
        if (num <= WHOLE)
        {
            unitDigit.Sprite = Digit(num);
            unitDigit.Node.LocalPosition = Vector3.Zero;
            return;
        }
        tenDigit.Sprite = Digit(num / 10);
        unitDigit.Sprite = Digit(num % 10);
        // Side by side, the pair centred.
        var (a, b) = (tenDigit.Sprite?.Texture.Width ?? 0, unitDigit.Sprite?.Texture.Width ?? 0);
        var half = (a + b) / 2f;
        tenDigit.Node.LocalPosition = new(a / 2f - half, 0, 0);
        unitDigit.Node.LocalPosition = new(a - half + b / 2f, 0, 0);
    }

    private static Sprite? Digit(int num) => ZEraseManager.Instance.GetElementSprite($"m3_num_{num}");
}
