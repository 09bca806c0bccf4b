/*
 * Sends recordings to a local HTTP server and fetches them back, to check what InputHandler does
 * with good answers, bad text and error codes. The constructor starts the server, points the
 * handler at it and writes a recording file with the text "mine". A test sets the answer, then
 * Finish steps the handler's routine frame by frame while Serve replies in the background. The
 * class also supplies the folders, all in one temporary directory.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Noxa.Internal;

namespace Noxa.Tests;

public sealed class InputExchangeTests : GameTest, IFolders
{
    private readonly HttpListener server = new();
    private readonly InputHandler handler;
    /// <summary>
    /// Given to whatever request comes, so it must be set before the routine starts.
    /// </summary>
    private (int Code, string Text) answer;

    public InputExchangeTests()
    {
        Machine.Folders = this;
        // Port 0 lets the system pick a free port. The probe is stopped before the server takes
        // the number, as HttpListener needs it spelled out in its prefix.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        string address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        server.Prefixes.Add(address);
        server.Start();
        _ = Serve();

        handler = new SceneObject("Input").Enter().Add<InputHandler>();
        handler.SetRemoteUrl(address);
        Frames();
        // The mode comes before the path is asked for, since the file belongs to a recording
        // handler.
        handler.ChangeMode(InputHandler.RecorderMode.Record);
        File.WriteAllText(handler.GetStreamPath("Level")!, "mine");
    }

    public string PersistentData { get; } = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public string TemporaryCache => PersistentData;

    public string StreamingAssets => PersistentData;

    /// <summary>
    /// The server closes first, which ends the request Serve is waiting for; the base class cleans
    /// up last.
    /// </summary>
    public override void Dispose()
    {
        server.Close();
        Directory.Delete(PersistentData, recursive: true);
        base.Dispose();
    }

    [Theory]
    [InlineData(200, "42", 42, null, 42)]
    [InlineData(200, "no number", -1, "Failed to parse response.", 7)]
    [InlineData(500, "42", -1, "error", -1)]
    public void AnUploadTellsTheNumberOfTheRecording(int code, string text, int id, string? message, int kept)
    {
        answer = (code, text);
        // A known earlier number shows the three outcomes: 42 replaces it, unreadable text leaves
        // 7, and a server error sets -1.
        handler.LastUploadedId = 7;
        (int Id, long Code, string? Error)? outcome = null;
        Finish(handler.UploadStream("Level", (number, status, error) => outcome = (number, status, error)));
        Assert.Equal((id, code), (outcome!.Value.Id, outcome.Value.Code));
        // "error" marks a case whose message isn't compared.
        if (message != "error") Assert.Equal(message, outcome.Value.Error);
        Assert.Equal(kept, handler.LastUploadedId);
    }

    [Theory]
    [InlineData(200, true, true)]
    [InlineData(200, false, false)]
    [InlineData(404, true, false)]
    public void ADownloadReplacesTheFileOnlyWhenItBringsARecording(int code, bool isRecording, bool replaces)
    {
        // The page of HTML arrives with status 200 as well, so the content and not just the code
        // must decide whether the file is replaced.
        string text = isRecording ? new RecordedInputStream { Frames = { new InputFrame() } }.ToJson() : "<html>Sign in first</html>";
        answer = (code, text);
        long? status = null;
        Finish(handler.DownloadStream("Level", 42, (found, _) => status = found));
        Assert.Equal(code, status);
        Assert.Equal(replaces ? text : "mine", File.ReadAllText(handler.GetStreamPath("Level")!));
    }

    [Fact]
    public void WithoutAFileThereIsNothingToSend()
    {
        // The file from the constructor still exists, but in this mode the handler finds no data
        // to send.
        handler.ChangeMode(InputHandler.RecorderMode.Passthru);
        string? error = null;
        Finish(handler.UploadStream("Level", (_, _, message) => error = message));
        Assert.Equal("Data not found.", error);
    }

    /// <summary>
    /// Runs the routine for at most 2000 frames. The short sleep gives the server real time to
    /// answer, and a routine that never ends fails the test instead of hanging it.
    /// </summary>
    private void Finish(IEnumerator steps)
    {
        var routine = handler.StartRoutine(steps);
        for (int i = 0; i < 2000 && !routine.IsDone; i++)
        {
            Frames();
            Thread.Sleep(2);
        }
        Assert.True(routine.IsDone);
    }

    private async Task Serve()
    {
        while (server.IsListening)
        {
            var call = await server.GetContextAsync();
            call.Response.StatusCode = answer.Code;
            await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(answer.Text));
            call.Response.Close();
        }
    }
}
