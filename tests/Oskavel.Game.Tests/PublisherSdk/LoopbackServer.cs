using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Oskavel.Game.Tests.PublisherSdk;

/// <summary>An HTTP server on this machine that sends whatever bytes a test gives it, also ones that break the protocol.</summary>
internal sealed class LoopbackServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentQueue<TcpClient> _clients = [];

    public LoopbackServer()
    {
        _listener.Start();
        Address = $"http://{_listener.LocalEndpoint}";
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public string Address { get; }

    /// <summary>The whole response by path. Null never answers, and a path that is not listed gets an empty success.</summary>
    public ConcurrentDictionary<string, byte[]?> Responses { get; } = [];

    public ConcurrentQueue<(string Target, string Body)> Requests { get; } = [];

    public static byte[] Ok(string body) => Ok(Encoding.UTF8.GetBytes(body));

    public static byte[] Ok(byte[] body, long? claimedLength = null) =>
        [.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {claimedLength ?? body.Length}\r\n\r\n"), .. body];

    public static byte[] Redirect(string to) =>
        Encoding.ASCII.GetBytes($"HTTP/1.1 302 Found\r\nConnection: close\r\nLocation: {to}\r\nContent-Length: 0\r\n\r\n");

    public int CountOf(string path) => Requests.Count(request => request.Target.Split('?')[0] == path);

    public void Dispose()
    {
        _listener.Dispose();
        foreach (TcpClient client in _clients)
            client.Dispose();
    }

    private void Serve()
    {
        try
        {
            while (true)
                Answer(_listener.AcceptTcpClient());
        }
        catch (Exception error) when (error is SocketException or IOException or InvalidOperationException)
        {
            // The test has ended, and has closed the listener.
        }
    }

    private void Answer(TcpClient client)
    {
        Socket socket = client.Client; // Disposing the client sets the property to null.
        _clients.Enqueue(client);
        var reader = new StreamReader(client.GetStream());
        if (reader.ReadLine()?.Split(' ') is not [_, string target, _])
            return;

        char[] body = [];
        while (reader.ReadLine()?.Split(": ") is [string name, string value])
        {
            if (name == "Content-Length")
                body = new char[int.Parse(value, CultureInfo.InvariantCulture)];
        }

        if (body.Length > 0)
            reader.ReadBlock(body);
        Requests.Enqueue((target, new string(body)));
        if (Responses.GetValueOrDefault(target.Split('?')[0], Ok("")) is not { } response)
            return;

        client.GetStream().Write(response);
        socket.Shutdown(SocketShutdown.Send);
    }
}
