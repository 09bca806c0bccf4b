using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Noxa.Engine;

/// <summary>
/// The way by which a second start hands its link to the game that runs on a data folder. Only this user's programs get through.
/// </summary>
public sealed class LinkPipe : IDisposable
{
    private const PipeOptions Options = PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous;
    private const int LongestLink = 8 * 1024;

    /// <summary>The running game may have begun only a moment ago.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private readonly CancellationTokenSource ending = new();
    private readonly Task listening;

    public LinkPipe(string folder, IncomingLinks links) => listening = Task.Run(() => Listen(NameFor(folder), links));

    /// <summary>The running game takes the link, and comes to the front.</summary>
    /// <returns>False when nobody listens.</returns>
    public static bool Send(string folder, string link)
    {
        if (OperatingSystem.IsWindows()) WindowsSystem.LetOthersComeToFront();
        return Send(folder, link, Patience);
    }

    /// <summary>A game runs on the folder right now.</summary>
    public static bool IsHeard(string folder) => Send(folder, "", TimeSpan.Zero);

    private static bool Send(string folder, string link, TimeSpan patience)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameFor(folder), PipeDirection.Out, Options);
            pipe.Connect(patience);
            pipe.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        ending.Cancel();
        listening.Wait(Patience);
    }

    private static string NameFor(string folder)
    {
        string place = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        // Elsewhere a folder is the same however its letters are written.
        if (!OperatingSystem.IsLinux()) place = place.ToUpperInvariant();
        return "links-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Environment.UserName + place)), 0, 12);
    }

    private async Task Listen(string name, IncomingLinks links)
    {
        try
        {
            await using var pipe = new NamedPipeServerStream(name, PipeDirection.In, 1, PipeTransmissionMode.Byte, Options);
            while (!ending.IsCancellationRequested)
                if (await Receive(pipe) is { } link) links.Add(link);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.Net.Sockets.SocketException)
        {
            Logger.LogWarning($"Links cannot reach the running game: {error.Message}");
        }
    }

    /// <summary>Nothing from a stranger, or from a caller who says too much or takes too long.</summary>
    private async Task<string?> Receive(NamedPipeServerStream pipe)
    {
        bool isConnected = false;
        try
        {
            await pipe.WaitForConnectionAsync(ending.Token);
            isConnected = true;
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(ending.Token);
            limit.CancelAfter(Patience);
            byte[] buffer = new byte[LongestLink + 1];
            int count = await pipe.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false, limit.Token);
            return count is > 0 and <= LongestLink ? Encoding.UTF8.GetString(buffer, 0, count) : null;
        }
        catch (Exception error) when (error is OperationCanceledException or UnauthorizedAccessException)
        {
            return null;
        }
        finally
        {
            if (isConnected) pipe.Disconnect();
        }
    }
}
