namespace ZXOREncryption;

/// <summary>Scrambles the text of the save, so that nobody changes it in passing. One operation does both ways.</summary>
public static class EncryptorDecryptor
{
    // Below 128: plain letters stay one byte in the file, and no letter turns into half of a surrogate pair.
    private const int key = 0x55;

    public static string EncryptDecrypt(string textToEncrypt) =>
        string.Create(textToEncrypt.Length, textToEncrypt, static (scrambled, text) =>
        {
            for (var i = 0; i < scrambled.Length; i++)
                scrambled[i] = (char)(text[i] ^ key);
        });
}
