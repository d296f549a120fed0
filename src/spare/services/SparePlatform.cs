/*
 * Adds facts about the machine to ZPlatformUtils: model and memory come from Machine, the address
 * from a DNS lookup.
 */
using System.Net;
using System.Net.Sockets;

namespace Orvane;

public static class SparePlatform
{
    extension(ZPlatformUtils platform)
    {
        public string GetDeviceName() => Machine.Model;
        public long GetTotalMemory() => Machine.MemoryMb;

        /// <summary>The machine's address in its network, or "?".</summary>
        public string GetIpAddress()
        {
            try
            {
                // Resolves the machine's own host name and takes the last IPv4 address found, if
                // there are several.
                return Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork).LastOrDefault()?.ToString() ?? "?";
            }
            catch (Exception error)
            {
                // A failed lookup is logged and not passed on to the caller.
                Log.Error(error.Message);
                return "?";
            }
        }
    }
}
