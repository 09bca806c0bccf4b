/*
 * Runs web and content requests against a small HTTP server that lives in the same process, and
 * checks result, code, text and error of each. The constructor finds a free port, starts the
 * listener and leaves Serve running, which passes each call to Answer. A test hands its requests
 * to Finish, which sends them from a routine and turns frames until the routine has waited for all
 * of them. Files for the content requests lie in a temporary folder that Dispose deletes after
 * closing the server.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Noxa.Engine;
using WebRequest = Noxa.Engine.WebRequest;

namespace Noxa.Tests.Requests;

public sealed class WebRequestTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("requests").FullName;
    private readonly HttpListener server = new();
    private readonly string address;

    public WebRequestTests()
    {
        // Port 0 lets the system pick a free port. HttpListener needs the number in its prefix, so
        // the probe reads it and lets the port go before the server takes it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        server.Prefixes.Add(address);
        server.Start();
        // The task is not awaited, because it ends only when the server closes.
        _ = Serve();
    }

    public override void Dispose()
    {
        // Closing makes the pending GetContextAsync throw, which Serve takes as its sign to
        // return.
        server.Close();
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void ARoutineWaitsForAnAnswerWithItsCodeHeadersAndText()
    {
        byte[] form = "a=1&b=ü"u8.ToArray();
        var request = new WebRequest(address + "echo", "POST", form, "application/x-www-form-urlencoded") { TimeoutSeconds = 10 };
        request.SetHeader("Cookie", "session=7");
        Finish(request);
        Assert.Equal((WebResult.Success, 200, null), (request.Result, request.ResponseCode, request.Error));
        Assert.Equal("POST application/x-www-form-urlencoded session=7 a=1&b=ü", request.Text);
        Assert.Equal("yes", request.ResponseHeaders!["x-served"]);
        // ReceivedBytes is compared with the bytes, not with Text: the ü is one character but two
        // bytes in UTF-8.
        Assert.Equal((ulong)request.Data.Length, request.ReceivedBytes);
        Assert.Equal(1, request.Progress);
    }

    [Fact]
    public void FailuresAreToldApart()
    {
        var refused = new WebRequest("http://localhost:1/");
        var missing = new WebRequest(address + "missing");
        // The server holds this answer back for five seconds, so the limit of one second runs out
        // first.
        var slow = new WebRequest(address + "slow") { TimeoutSeconds = 1 };
        var nonsense = new WebRequest("no address");
        // The echo answers with plain text, so the transfer succeeds and only the conversion to a
        // picture fails.
        var noPicture = ForPicture(address + "echo");
        Finish(refused, missing, slow, nonsense, noPicture);
        // A refused connection, a timeout and an unusable address count as the same kind, unlike a
        // 404, which is an answer and keeps its code and text.
        Assert.True(refused.IsConnectionError && slow.IsConnectionError && nonsense.IsConnectionError);
        Assert.Equal((WebResult.ProtocolError, 404, "nothing here"), (missing.Result, missing.ResponseCode, missing.Text));
        Assert.Equal(WebResult.DataProcessingError, noPicture.Result);
        foreach (var request in (WebRequest[])[refused, missing, slow, nonsense, noPicture]) Assert.NotEmpty(request.Error!);
    }

    [Fact]
    public void AnAbortedRequestEndsAtOnceAndStaysEnded()
    {
        var request = new WebRequest(address + "slow");
        request.Send();
        Assert.False(request.IsDone);
        request.Abort();
        Assert.True(request is { IsDone: true, IsConnectionError: true });
        // An aborted request cannot be sent a second time, so a retry needs a new object.
        Assert.Throws<InvalidOperationException>(() => request.Send());
    }

    [Theory]
    [InlineData("plain.txt", "{0}")]
    [InlineData("with space & 100%25 #1.txt", "file://{0}")]
    public void OnlyTheGamesOwnRequestsReadFiles(string name, string form)
    {
        string path = Path.Combine(folder, name);
        // The file begins with two byte order marks, one written by the encoding and one from the
        // string itself. Neither may show up in Text.
        File.WriteAllText(path, "\uFEFFhello", Encoding.UTF8);
        var request = new ContentRequest(string.Format(form, path));
        // The plain request gets the very same address and must fail without handing out any text.
        var strangers = new WebRequest(request.Url);
        Finish(request, strangers);
        Assert.Equal((WebResult.Success, 0, "hello"), (request.Result, request.ResponseCode, request.Text));
        Assert.Equal((true, ""), (strangers.IsConnectionError, strangers.Text));

        // The same file, now addressed with its special characters escaped by Uri.
        var escaped = new ContentRequest(new Uri(path).AbsoluteUri);
        var missing = new ContentRequest($"file://{folder}/nowhere");
        Finish(escaped, missing);
        Assert.Equal("hello", escaped.Text);
        Assert.True(missing.IsConnectionError);
    }

    [Fact]
    public void PicturesAreReadBesideTheGame()
    {
        string path = Path.Combine(folder, "one.png");
        new Picture(3, 2).SavePng(path);
        var request = ForPicture(path);
        Finish(request);
        Assert.Equal((3, 2), (request.Content<PictureFile>()!.Width, request.Content<PictureFile>()!.Height));
    }

    /// <summary>
    /// Convert turns the received bytes into the object that Content returns; if it fails, the
    /// request ends as DataProcessingError.
    /// </summary>
    private static WebRequest ForPicture(string url) =>
        new ContentRequest(url) { Convert = static data => PictureFile.Read(data, fullDensity: 1) };

    private void Finish(params WebRequest[] requests)
    {
        bool done = false;
        World.Routines.Start(host: null, Wait());
        // With 5 ms of sleep in each of at most 1000 turns, a request that hangs fails the test
        // after some five seconds instead of blocking the run. The one-second timeout fits well
        // within that.
        for (int i = 0; i < 1000 && !done; i++)
        {
            Frames();
            Thread.Sleep(5);
        }
        Assert.True(done, "The requests did not end.");

        IEnumerator Wait()
        {
            // All are sent before the first wait, so they run side by side, and a later one may
            // already be done when the routine comes to it.
            foreach (var request in requests) request.Send();
            foreach (var request in requests) yield return request;
            done = true;
        }
    }

    private async Task Serve()
    {
        while (server.IsListening)
        {
            HttpListenerContext call;
            try { call = await server.GetContextAsync(); }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException) { return; }
            // Not awaited, so that a slow answer does not keep the loop from taking the next call.
            _ = Answer(call);
        }
    }

    private static async Task Answer(HttpListenerContext call)
    {
        string path = call.Request.Url!.AbsolutePath;
        // After the delay this path goes on to the 404 below, but the tests that use it have given
        // up by then.
        if (path == "/slow") await Task.Delay(5000);
        string text = "nothing here";
        if (path == "/echo")
        {
            string body = await new StreamReader(call.Request.InputStream).ReadToEndAsync();
            text = $"{call.Request.HttpMethod} {call.Request.ContentType} {call.Request.Headers["Cookie"]} {body}";
        }
        else call.Response.StatusCode = 404;
        call.Response.AddHeader("X-Served", "yes");
        // The client may have timed out or aborted, or the server may be closed, before the answer
        // is ready. That is expected here and must not become a fault.
        try { call.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: false); }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException or InvalidOperationException) { }
    }
}
