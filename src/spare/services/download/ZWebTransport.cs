namespace KavoSDK;

/// <summary>The way to the web.</summary>
internal static class ZWebTransport
{
    private const int LargestAnswer = 4 * 1024 * 1024;

    private static readonly Lazy<HttpClient> _client = new(static () => new() { MaxResponseContentBufferSize = LargestAnswer });

    /// <summary>Brings what lies at an address; anything but a whole answer of success fails. Tests have a way of their own.</summary>
    public static Func<Uri, CancellationToken, Task<byte[]>> Fetch { get; set; } = FetchByHttp;

    private static Task<byte[]> FetchByHttp(Uri address, CancellationToken stop) => _client.Value.GetByteArrayAsync(address, stop);
}
