/*
 * Shares one address list for the main server, and the address it has in use.
 */
namespace Orvane;

public static class SpareServers
{
    /// <summary>
    /// With a single address, Next returns false and changes nothing.
    /// </summary>
    private static readonly URLList _mainServers = new("main_server_url_pro", ["http://main.orvane.example:3000"], null);

    extension(ZGameConfig)
    {
        /// <summary>Where a game server would be found.</summary>
        public static URLList MainServerList => _mainServers;
        public static string MainServer => _mainServers.Url;
    }
}
