using System.Text.Json.Nodes;

namespace ZSocial;

/// <summary>Knows the friends of a player who has signed in. It answers each question once, on the main thread.</summary>
public interface IFriendsSource
{
    /// <summary>His friends on the platform; none when they can't be had now.</summary>
    void FetchFriends(Action<IReadOnlyList<FriendInfoBase>?> callback);

    /// <summary>
    /// What the game's server knows of these friends: an object for each who plays the game, with the fields asked for;
    /// none when it can't be had now.
    /// </summary>
    void FetchPlayers(IReadOnlyList<string> ids, IReadOnlyList<string> fields, Action<IReadOnlyList<JsonObject>?> callback);
}

/// <summary>The desktop knows of no friends.</summary>
internal sealed class NoFriends : IFriendsSource
{
    public void FetchFriends(Action<IReadOnlyList<FriendInfoBase>?> callback) => callback([]);
    public void FetchPlayers(IReadOnlyList<string> ids, IReadOnlyList<string> fields, Action<IReadOnlyList<JsonObject>?> callback) => callback([]);
}
