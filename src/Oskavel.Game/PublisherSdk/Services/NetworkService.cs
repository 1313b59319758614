/*
 * Sends GET and POST requests through one shared HttpClient and hands the outcome to a callback.
 * The public methods differ only in verb, body and how the content is read; Send does the rest. It
 * turns bad status codes, time-outs and malformed addresses into an error text with a null result.
 */
using System.Text;

namespace Oskavel.Game.PublisherSdk.Services;

/// <summary>
/// Requests of the SDK's components. They run off the main thread and call back there, once, with the response or an error; the
/// error is empty when all went well. Time-outs are in seconds.
/// </summary>
public sealed class NetworkService(HttpMessageHandler handler) : IDisposable
{
    /// <summary>A larger response counts as a failure, so that a server can't fill the memory.</summary>
    private const int MaxResponseSize = 32 << 20;

    /// <summary>
    /// The client's own time-out is off because Send sets a limit for each request; otherwise the
    /// default of 100 seconds would cut off longer ones.
    /// </summary>
    private readonly HttpClient _client = new(handler) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = MaxResponseSize };

    public NetworkService()
        : this(new SocketsHttpHandler())
    {
    }

    public Task GetAsString(string url, int timeout, Action<string?, string> responseCallback) =>
        Send(HttpMethod.Get, url, null, timeout, static (content, token) => content.ReadAsStringAsync(token), responseCallback);

    public Task GetAsByteArray(string url, int timeout, Action<byte[]?, string> responseCallback) =>
        Send(HttpMethod.Get, url, null, timeout, static (content, token) => content.ReadAsByteArrayAsync(token), responseCallback);

    /// <summary>
    /// An empty text is still sent as a JSON body, while null would send none.
    /// </summary>
    public Task Post(string url, int timeout, string json, Action<string?, string> responseCallback) =>
        Send(HttpMethod.Post, url, json, timeout, static (content, token) => content.ReadAsStringAsync(token), responseCallback);

    /// <summary>
    /// Also disposes the handler passed to the constructor, so the caller must not go on using it
    /// elsewhere.
    /// </summary>
    public void Dispose() => _client.Dispose();

    private async Task Send<T>(
        HttpMethod method,
        string url,
        string? json,
        int timeout,
        Func<HttpContent, CancellationToken, Task<T>> read,
        Action<T?, string> responseCallback)
        where T : class
    {
        T? result = null;
        string error = "";
        try
        {
#pragma warning disable RS0030 // A request takes real time, whatever the game's clock does.
            // One limit covers both sending and reading. A time-out of 0 cancels at once and ends
            // as an error.
            using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(timeout));
#pragma warning restore RS0030
            using var request = new HttpRequestMessage(method, url);
            if (json != null)
                request.Content = new StringContent(json, Encoding.UTF8, "application/json");
            using HttpResponseMessage response = await _client.SendAsync(request, limit.Token);
            // A 404 leaves the result null and gives "Request failed. Error status code: 404."
            if (response.IsSuccessStatusCode)
                result = await read(response.Content, limit.Token);
            else
                error = $"Request failed. Error status code: {(int)response.StatusCode}.";
        }
        catch (Exception fault)
            when (fault is HttpRequestException or OperationCanceledException or UriFormatException or InvalidOperationException
                or NotSupportedException)
        {
            error = $"Request failed. {fault.Message}";
        }

        // Stands outside the try, so an exception from the callback isn't taken for a failed
        // request and doesn't cause a second call.
        responseCallback(result, error);
    }
}
