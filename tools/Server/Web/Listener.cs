/*
 * Carries each HTTP request from Kestrel to one function, and that function's response back. The
 * constructor returns only once the server listens, so the address is known from then on. A
 * request's body is read whole before the function gets it as a Call. Nothing here queues
 * requests, so the function can run on several threads at once.
 */
using System.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Noxa.Server;

/// <summary>
/// Speaks HTTP on loopback. It is the bare web server without its host, which would take over the signals and settings of the program
/// around it.
/// </summary>
internal sealed class Listener : IHttpApplication<HttpContext>, IDisposable
{
    private const int MostBytes = 1 << 20;

    private readonly Func<Call, Response> answer;
    private readonly KestrelServer server;

    /// <param name="port">0 takes a free one.</param>
    /// <exception cref="IOException">The port is taken.</exception>
    public Listener(int port, Func<Call, Response> answer)
    {
        this.answer = answer;
        var options = new KestrelServerOptions { Limits = { MaxRequestBodySize = MostBytes } };
        options.Listen(IPAddress.Loopback, port);
        var sockets = new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        server = new KestrelServer(Options.Create(options), sockets, NullLoggerFactory.Instance);
        // Blocking on a pool thread's work can't deadlock a caller that has a synchronization
        // context. GetResult rethrows the IOException of a taken port itself, where Wait would
        // wrap it in an AggregateException.
        Task.Run(() => server.StartAsync(this, CancellationToken.None)).GetAwaiter().GetResult();
        // Read only after the start: for port 0 Kestrel then lists the port it was given. There is
        // one Listen call, hence one address.
        Address = new Uri(server.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.Single());
    }

    public Uri Address { get; }

    public void Dispose() => Task.Run(server.Dispose).Wait();

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception)
    {
    }

    async Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context)
    {
        var response = await Respond(context.Request);
        context.Response.StatusCode = response.Status;
        context.Response.ContentType = response.ContentType;
        context.Response.ContentLength = response.Body.Length;
        if (response.SetCookie is { } cookie) context.Response.Headers.SetCookie = $"{Session.CookieName}={cookie}; Path=/; HttpOnly";
        await context.Response.Body.WriteAsync(response.Body);
    }

    private async Task<Response> Respond(HttpRequest request)
    {
        using var body = new MemoryStream();
        try
        {
            // A body above 1 << 20 = 1,048,576 bytes throws here, and the exception's own status,
            // 413, goes back without a call to the function.
            await request.Body.CopyToAsync(body);
        }
        catch (Microsoft.AspNetCore.Http.BadHttpRequestException error)
        {
            return Response.Error(error.StatusCode, error.Message);
        }
        // HEAD passes as GET, so that it finds the GET routes; Kestrel leaves out the body when it
        // sends the answer.
        string method = HttpMethods.IsHead(request.Method) ? HttpMethods.Get : request.Method;
        string path = request.Path.Value?.Trim('/') ?? "";
        return answer(new Call(method, path, request.QueryString.Value ?? "", body.ToArray(), request.Cookies[Session.CookieName]));
    }
}
