using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using ZXOREncryption;

namespace Orvane;

/// <summary>
/// The player's one file. Each write leaves the file before it as a backup, which is read when the file itself is
/// missing or broken. A broken file is never written over: it is moved aside first.
/// </summary>
internal sealed class ZSaveFile(string path)
{
    private static readonly JsonSerializerOptions pretty = new() { WriteIndented = true };

    private readonly string _backup = path + ".bak";
    private readonly List<string> _broken = [];
    private bool _wasRead;

    /// <summary>The newest whole save that passes the test, which raises an error for one that cannot be used; else none.</summary>
    /// <exception cref="UnreadableSaveException">Nobody knows whether it is whole: it can't be opened.</exception>
    public JsonObject? Read(Action<JsonObject> test)
    {
        _broken.Clear();
        foreach (var file in new[] { path, _backup })
        {
            if (ReadOne(file, test) is { } save)
            {
                _wasRead = true;
                return save;
            }
            _broken.Add(file);
        }
        return null;
    }

    /// <summary>There are saves, and none could be used: the player begins anew.</summary>
    public bool IsLost => !_wasRead && Broken.Count > 0;

    /// <summary>The files that the last reading found damaged.</summary>
    public List<string> Broken => _broken.FindAll(File.Exists);

    /// <summary>Whether anything was ever saved here.</summary>
    public bool Exists => File.Exists(path) || File.Exists(_backup);

    /// <summary>Replaces the file and answers the text as it was written.</summary>
    public string Write(JsonObject save)
    {
        var text = EncryptorDecryptor.EncryptDecrypt(SaveSeal.Write(save, pretty));
        SetBrokenAside();
        Files.Replace(path, Encoding.UTF8.GetBytes(text), keepOld: true);
        return text;
    }

    /// <summary>Gives the broken files names under which nothing ever touches them again, and answers these.</summary>
    public List<string> SetBrokenAside()
    {
        var names = new List<string>();
        foreach (var file in Broken)
        {
            var name = FreeName();
            File.Move(file, name);
            names.Add(name);
        }
        _broken.Clear();
        return names;
    }

    private static JsonObject? ReadOne(string file, Action<JsonObject> test)
    {
        if (!File.Exists(file))
            return null;
        var text = Load(file);
        try
        {
            var save = Parse(text);
            SaveSeal.Open(save);
            test(save);
            return save;
        }
        catch (Exception error)
        {
            Log.Error($"Load local userdata error: {error.Message} ({file})");
            return null;
        }
    }

    private static string Load(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new UnreadableSaveException(file, error);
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
            Log.Error($"Maybe got an older data? {error.Message}");
            // The first builds did not scramble their files. Any other is refused for what was wrong with it.
            if (!text.TrimStart().StartsWith('{'))
                throw;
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
