using System.Text.Json.Nodes;
using ZJson;

namespace Orvane;

/// <summary>Knows the players and keeps their games by their accounts. It answers each question once, on the main thread.</summary>
public interface IAccountServer
{
    /// <param name="known">What this machine still knows of him; empty for a new player.</param>
    /// <param name="callback">Who he is; none when the server can't be reached.</param>
    void LogIn(ZAccountInfo known, Action<User?> callback);

    /// <param name="token">From the platform on which he has just signed in: it proves who he is.</param>
    /// <param name="callback">Whether the server has answered, whose game the account holds, and that game: none if he has never played with it.</param>
    void FetchUserData(string token, Action<bool, string, JsonObject?> callback);
}
