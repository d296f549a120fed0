using System.Text.Json;
using System.Text.Json.Nodes;
using ZJson;

namespace ZSocial;

/// <summary>The player's friends.</summary>
/// <param name="needSerialize">The list outlives the run.</param>
public sealed class ZGameFriendsList(bool needSerialize)
{
    public const string KEY_LS_FRIENDS = "zsl.ls.friends", KEY_FRIENDS = "friends";

    /// <summary>Of the form in which the list is stored.</summary>
    public const int KEY_VERSION = 1;

    public List<ZGameFriendInfo> friends { get; } = [];

    /// <summary>All is known of them that can be known.</summary>
    public bool fetched { get; set; }

    public void CopyFrom(ZGameFriendsList theFriends)
    {
        friends.Clear();
        friends.AddRange(theFriends.friends);
        Save();
    }

    public void PopulateFriends(IEnumerable<FriendInfoBase> found)
    {
        friends.Clear();
        friends.AddRange(found.Select(static friend => new ZGameFriendInfo(friend)));
    }

    public ZGameFriendInfo? GetFriend(string fbId) => friends.Find(friend => friend.id == fbId);

    public static string GetLocalStorageKey() => $"{KEY_LS_FRIENDS}_{ZPlatformUtils.Instance.GetUUID()}_{KEY_VERSION}";

    public void Save()
    {
        if (!needSerialize)
            return;
        var stored = new JsonArray([.. friends.Where(static friend => friend.cheaterCount == 0).Select(static friend => friend.ToJson())]);
        KeyValueStore.Set(GetLocalStorageKey(), new JsonObject { [KEY_FRIENDS] = stored }.ToJsonString());
    }

    /// <summary>What can't be read counts as no friends: they are asked for again with the next sign-in.</summary>
    public void Load()
    {
        if (!needSerialize)
            return;
        friends.Clear();
        foreach (var json in Parse(KeyValueStore.GetString(GetLocalStorageKey())).ListOf(KEY_FRIENDS))
        {
            var friend = new ZGameFriendInfo();
            friend.FromJson(json);
            if (friend.cheaterCount == 0)
                friends.Add(friend);
        }
    }

    public void ClearCache()
    {
        if (needSerialize)
            KeyValueStore.Delete(GetLocalStorageKey());
    }

    private static JsonObject Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text) as JsonObject ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
