using System.Text;
using Noxa.Server;
using Noxa.Tests.Backend;

namespace Noxa.Tests.Online;

/// <summary>Hands what a <see cref="TestServer"/> hears to the real server, so that a test can spoil real answers.</summary>
internal static class Relay
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler { UseCookies = false });

    public static Reply Answer(this DevelopmentServer server, TestCall call) => Send(server.Url, call.Path, call.Body, call.Cookie);

    /// <summary>Signs a test account in.</summary>
    /// <returns>The token that proves it to the game's server.</returns>
    public static string Vouch(this DevelopmentServer server, string service, string key, string account) =>
        JsonNode.Parse(Send(server.Url, service, $"account={account}&permissions=email").Body)[key].AsText;

    /// <summary>What has no body is a GET, unless a method is named.</summary>
    public static Reply Send(string server, string path, string body, string cookie = "", HttpMethod? method = null)
    {
        using var request = new HttpRequestMessage(method ?? (body == "" ? HttpMethod.Get : HttpMethod.Post), server + path);
        request.Content = new StringContent(body, Encoding.UTF8, "application/x-www-form-urlencoded");
        request.Headers.ExpectContinue = body.Length > ushort.MaxValue;
        if (cookie != "") request.Headers.Add("Cookie", cookie);
        using var response = Client.Send(request);
        using var text = new StreamReader(response.Content.ReadAsStream());
        string headers = response.Headers.TryGetValues("Set-Cookie", out var cookies) ? $"Set-Cookie: {cookies.Single()}\r\n" : "";
        return new Reply(text.ReadToEnd(), (int)response.StatusCode) { Headers = headers };
    }
}
