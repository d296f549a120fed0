using System.Text.Json.Nodes;
using ZJson;

namespace ZSocial;

/// <summary>A friend as a platform knows him.</summary>
public class FriendInfoBase(string theId, string theName, string thePicture)
{
    public const string KEY_ID = "id", KEY_NAME = "name", KEY_PICTURE = "picture";

    private string _name = theName;

    public string id { get; set; } = theId;

    /// <summary>As it is shown: a long one is cut.</summary>
    public string name { get => ZSocialLogicBase.GetNameDescription(_name, ZSocialLogicBase.LongestName); set => _name = value; }
    public string picture { get; set; } = thePicture;

    public virtual JsonObject ToJson() => new() { [KEY_ID] = id, [KEY_NAME] = _name, [KEY_PICTURE] = picture };

    /// <summary>Takes what is there; the rest stays as it was.</summary>
    public virtual void FromJson(JsonObject json)
    {
        id = TextOr(id, json, KEY_ID);
        _name = TextOr(_name, json, KEY_NAME);
        picture = TextOr(picture, json, KEY_PICTURE);
    }

    protected static string TextOr(string other, JsonObject json, string key) => json.ContainsKey(key) ? json.TextOf(key) : other;
}
