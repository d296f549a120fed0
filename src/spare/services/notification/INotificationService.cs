namespace Orvane;

/// <summary>The notifications of a phone. They come even when the game is closed.</summary>
public interface INotificationService
{
    /// <summary>The player has opened the game, or come back to it, by one of them.</summary>
    bool HasOpenedGame { get; }

    /// <summary>Notifications are sent in a channel, which the player can silence.</summary>
    void RegisterChannel(string id, string name, string description);

    /// <summary>Takes the place of an earlier one with the same id.</summary>
    void Send(int id, string channel, string title, string text, DateTime fireTime, string smallIcon, string largeIcon);

    void Cancel(int id);

    /// <summary>All of this game, whoever has sent them.</summary>
    void CancelAll();
}
