using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Noxa.TestTool;

/// <summary>
/// Lines of text to and from one driver at a time. Only programs on this machine reach it. It is asked once a frame and never waits, so the
/// game needs no second thread for it.
/// </summary>
internal sealed class DriverChannel : IDisposable
{
    private const int LongestLine = 1 << 16, SendTimeoutMilliseconds = 2000;

    private readonly TcpListener listener;
    private readonly byte[] buffer = new byte[4096];
    private readonly List<byte> unread = [];
    private TcpClient? driver;

    /// <exception cref="SocketException">Another program has the port.</exception>
    public DriverChannel(int port)
    {
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
    }

    /// <summary>Another one when the machine was to choose.</summary>
    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <returns>Null when no whole line has come.</returns>
    public string? ReadLine()
    {
        if (listener.Pending())
        {
            HangUp();
            driver = listener.AcceptTcpClient();
            driver.SendTimeout = SendTimeoutMilliseconds;
        }
        try
        {
            while (driver is { Available: > 0 } && unread.Count < LongestLine)
                unread.AddRange(buffer.AsSpan(0, driver.GetStream().Read(buffer)));
        }
        catch (Exception error) when (IsBroken(error))
        {
            HangUp();
        }
        int end = unread.IndexOf((byte)'\n');
        if (end < 0)
        {
            if (unread.Count >= LongestLine) HangUp();
            return null;
        }
        string line = Encoding.UTF8.GetString([.. unread[..end]]).TrimEnd('\r');
        unread.RemoveRange(0, end + 1);
        return line;
    }

    public void WriteLine(string line)
    {
        try
        {
            driver?.GetStream().Write(Encoding.UTF8.GetBytes(line + "\n"));
        }
        catch (Exception error) when (IsBroken(error))
        {
            HangUp();
        }
    }

    /// <summary>The next driver begins with a clean line.</summary>
    public void HangUp()
    {
        driver?.Dispose();
        driver = null;
        unread.Clear();
    }

    public void Dispose()
    {
        HangUp();
        listener.Dispose();
    }

    private static bool IsBroken(Exception error) => error is IOException or SocketException or InvalidOperationException;
}
