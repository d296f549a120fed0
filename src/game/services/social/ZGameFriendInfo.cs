/*
 * Carries one friend between the platform's answer, the game's own records and the JSON in which
 * ZGameFriendsList stores him. FromJson reads under the same keys what ToJson has written.
 */
using System.Text.Json.Nodes;
using ZJson;

namespace ZSocial;

/// <summary>A friend on a platform who plays the game too.</summary>
public sealed class ZGameFriendInfo(string theId, string theName, string thePicture) : FriendInfoBase(theId, theName, thePicture)
{
    public const string KEY_GAME_USER_NAME = "gameUserName", KEY_GAME_USER_ID = "gameUserId", KEY_LEVEL = "level", KEY_CHEATER_COUNT = "cheaterCount";

    private string _gameUserName = "";

    public ZGameFriendInfo() : this("", "", "") { }
    public ZGameFriendInfo(FriendInfoBase info) : this(info.id, info.name, info.picture) { }

    public string gameUserName { get => ZSocialLogicBase.GetNameDescription(_gameUserName, ZSocialLogicBase.LongestName); set => _gameUserName = value; }
    public string gameUserId { get; set; } = "";

    /// <summary>-1 while it is not known.</summary>
    public int level { get; set; } = -1;

    /// <summary>Who has cheated is not remembered as a friend.</summary>
    public int cheaterCount { get; set; }

    public override JsonObject ToJson()
    {
        var json = base.ToJson();
        // The field is stored, not the property: gameUserName cuts a name of 15 or more letters,
        // so 20 plain letters would come back as 12 and dots.
        json[KEY_GAME_USER_NAME] = _gameUserName;
        json[KEY_GAME_USER_ID] = gameUserId;
        json[KEY_LEVEL] = level;
        json[KEY_CHEATER_COUNT] = cheaterCount;
        return json;
    }

    public override void FromJson(JsonObject json)
    {
        base.FromJson(json);
        _gameUserName = TextOr(_gameUserName, json, KEY_GAME_USER_NAME);
        gameUserId = TextOr(gameUserId, json, KEY_GAME_USER_ID);
        // JSON without this key leaves the level as it was, -1 in a new object, so that unknown is
        // not taken for a level.
        level = json.ContainsKey(KEY_LEVEL) ? json.NumberOf(KEY_LEVEL) : level;
        cheaterCount = json.NumberOf(KEY_CHEATER_COUNT);
    }
}
