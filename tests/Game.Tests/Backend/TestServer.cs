/*
 * Runs a small HTTP server on the loopback address. Listen accepts connections, and Serve reads
 * one call from each, records it, asks Answer for a Reply, waits for the reply's After if there is
 * one, writes the bytes and closes. The list of calls is also the lock: a call is recorded and
 * answered in one step, so Answer finds its own call already in Calls. Disposing the listener ends
 * the accept loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Noxa.Tests.Backend;

/// <summary>A server on this machine that answers as a test wants: in time or late, whole or broken off, sense or nonsense.</summary>
internal sealed class TestServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, so servers of several tests can run side by side.
    /// Url reads the chosen one.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<TestCall> calls = [];

    public TestServer()
    {
        listener.Start();
        _ = Listen();
    }

    public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";

    /// <summary>Called on another thread, one call at a time.</summary>
    public Func<TestCall, Reply> Answer { get; set; } = _ => new Reply("{}");

    public TestCall[] Calls
    {
        get
        {
            // Hands out a copy, so a test can go through it while further calls arrive.
            lock (calls) return [.. calls];
        }
    }

    public void Dispose() => listener.Dispose();

    private async Task Listen()
    {
        // Serve isn't awaited in the loop, so a reply that is held back doesn't keep the next
        // connection waiting.
        try
        {
            while (true) _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            if (await Read(stream) is not { } call) return;
            Reply reply;
            lock (calls)
            {
                calls.Add(call);
                reply = Answer(call);
            }
            // Waits outside the lock. Inside it, one late reply would stop every other call and
            // anybody who reads Calls.
            if (reply.After is not null) await reply.After;
            try
            {
                await stream.WriteAsync(reply.ToBytes());
            }
            catch (IOException)
            {
                // Nobody waits any more.
            }
        }
    }

    private static async Task<TestCall?> Read(NetworkStream stream)
    {
        var received = new List<byte>();
        var buffer = new byte[4096];
        while (true)
        {
            int count = await stream.ReadAsync(buffer);
            // The client hung up before its call was complete. Serve then closes without recording
            // anything.
            if (count == 0) return null;
            received.AddRange(buffer.AsSpan(0, count));
            // Decodes everything from the start each time, because the end of the headers or a
            // character of several bytes may be split between two reads.
            string text = Encoding.UTF8.GetString([.. received]);
            int end = text.IndexOf("\r\n\r\n", StringComparison.Ordinal);
            if (end < 0) continue;
            var headers = text[..end].Split("\r\n").Skip(1).Select(line => line.Split(": ", 2))
                .ToDictionary(header => header[0], header => header[1], StringComparer.OrdinalIgnoreCase);
            int length = int.Parse(headers.GetValueOrDefault("Content-Length", "0"));
            // Content-Length counts bytes, not characters: "ü" is one character but two bytes.
            // From "POST /api/buy HTTP/1.1" the path becomes "api/buy".
            if (Encoding.UTF8.GetByteCount(text[(end + 4)..]) >= length)
                return new TestCall(text.Split(' ', 3)[1].TrimStart('/'), text[(end + 4)..], headers.GetValueOrDefault("Cookie", ""));
        }
    }
}

/// <summary>A call as the server sees it.</summary>
internal sealed record TestCall(string Path, string Body, string Cookie)
{
    public string this[string field] => Form.GetValueOrDefault(field, "");

    /// <summary>
    /// Expects a proper form. A pair without "=" or a name that comes twice throws, and a "="
    /// within a value has to be escaped, since only the part before it is kept.
    /// </summary>
    public Dictionary<string, string> Form { get; } = Body.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('='))
        .ToDictionary(pair => Uri.UnescapeDataString(pair[0]), pair => Uri.UnescapeDataString(pair[1]));
}

internal sealed record Reply(string Body, int Code = 200)
{
    /// <summary>
    /// Goes into the head as it is, so each header needs its own line break at the end.
    /// </summary>
    public string Headers { get; init; } = "";

    /// <summary>The answer waits for this.</summary>
    public Task? After { get; init; }

    /// <summary>The connection ends in the middle of the answer.</summary>
    public bool BreaksOff { get; init; }

    public byte[] ToBytes()
    {
        // A reply that breaks off promises 100 bytes more than it sends: "{}" is announced as 102
        // bytes, and the connection closes after 2.
        string head = $"HTTP/1.1 {Code} Said\r\n{Headers}Connection: close\r\n"
            + $"Content-Length: {Encoding.UTF8.GetByteCount(Body) + (BreaksOff ? 100 : 0)}\r\n\r\n";
        return Encoding.UTF8.GetBytes(head + Body);
    }
}
