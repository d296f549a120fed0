using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using ZXOREncryption;

namespace Orvane;

/// <summary>
/// The player's one file. Each write leaves the file before it as a backup, which is read when the file itself is
/// missing or broken. A file that could not be read is never written over: it is moved aside first.
/// </summary>
internal sealed class ZSaveFile(string path)
{
    private static readonly JsonSerializerOptions pretty = new() { WriteIndented = true };

    private readonly string _backup = path + ".bak";
    private bool _isBroken;

    /// <summary>The newest whole save that passes the test, which raises an error for one that cannot be used; else none.</summary>
    public JsonObject? Read(Action<JsonObject> test)
    {
        var save = ReadOne(path, test);
        _isBroken = save is null && File.Exists(path);
        return save ?? ReadOne(_backup, test);
    }

    /// <summary>Whether anything was ever saved here.</summary>
    public bool Exists => File.Exists(path) || File.Exists(_backup);

    /// <summary>Replaces the file and answers the text as it was written.</summary>
    public string Write(JsonObject save)
    {
        var text = EncryptorDecryptor.EncryptDecrypt(save.ToJsonString(pretty));
        if (_isBroken)
        {
            if (File.Exists(path))
                File.Move(path, FreeName());
            _isBroken = false;
        }
        Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld: true);
        return text;
    }

    private static JsonObject? ReadOne(string file, Action<JsonObject> test)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            var save = Parse(File.ReadAllText(file));
            test(save);
            return save;
        }
        catch (Exception error)
        {
            Log.Error($"Load local userdata error: {error.Message} ({file})");
            return null;
        }
    }

    private static JsonObject Parse(string text)
    {
        try
        {
            return Whole(EncryptorDecryptor.EncryptDecrypt(text));
        }
        catch (Exception error) when (error is JsonException or InvalidDataException)
        {
            // The first builds did not scramble their files.
            Log.Error($"Maybe got an older data? {error.Message}");
            return Whole(text);
        }
    }

    private static JsonObject Whole(string text) =>
        JsonNode.Parse(text) is JsonObject save && ZUserData.IsCompleteJson(save)
            ? save
            : throw new InvalidDataException("user data is uncompleted");

    private string FreeName()
    {
        var number = 1;
        while (File.Exists($"{path}.broken{number}"))
            number++;
        return $"{path}.broken{number}";
    }
}
