namespace ZSocial;

/// <summary>Whether an Apple account still lets the game know who the player is.</summary>
public enum AppleCredentialState
{
    Authorized,
    Revoked,
    NotFound,

    /// <summary>It can't be told now.</summary>
    Error,
}

/// <summary>What a sign-in brings.</summary>
/// <param name="FullName">None when the player keeps it to himself, or has told it before.</param>
/// <param name="IdentityToken">Proves to a server who he is.</param>
public sealed record AppleCredential(string UserId, string? FullName, string IdentityToken);

/// <summary>
/// What the game needs of a machine on which players sign in with their Apple account; a desktop has none. Each question
/// is answered once, from within <see cref="Update"/>.
/// </summary>
public interface IAppleSignIn
{
    /// <summary>Hears that the player has taken the account back from the game, with what the machine says of it.</summary>
    Action<string>? Revoked { get; set; }

    /// <summary>Comes in each frame.</summary>
    void Update();

    void GetCredentialState(string userId, Action<AppleCredentialState> callback);

    /// <summary>Signs in with an account that the machine knows already, without a form.</summary>
    /// <param name="nonce">Comes back within the token.</param>
    /// <param name="callback">The credential, or none and what went wrong.</param>
    void QuickLogin(string nonce, Action<AppleCredential?, string> callback);

    /// <summary>Shows the player a form, which also asks for his name and e-mail address.</summary>
    /// <inheritdoc cref="QuickLogin"/>
    void LogIn(string nonce, Action<AppleCredential?, string> callback);

    /// <summary>A text that the machine keeps where no other program can read it; empty when there is none.</summary>
    string GetSecret(string key);
    void SetSecret(string key, string value);
}
