using System.Text;

namespace ZXOREncryption;

/// <summary>Texts kept in code as numbers: a seed, then up to four characters each, closed by 0.</summary>
public static class ZCustomDecrypt
{
    private const double Scale = 10000000;

    public static string CustomDecrypt(int[] data)
    {
        if (data.Length == 0 || Array.IndexOf(data, 0, 1) < 0)
            throw new ArgumentException("A seed and a closing 0 are needed.", nameof(data));

        var text = new StringBuilder();
        var previous = data[0];
        for (var i = 1; data[i] != 0; i++)
        {
            var mask = (int)Math.Abs(Math.Sin(previous) * Scale);
            for (var letters = data[i] ^ mask; letters > 0; letters /= 256)
                text.Append((char)(letters & 0xFF));
            previous = data[i];
        }
        return text.ToString();
    }
}
