/*
 * Checks the handler that judges server certificates itself, for old Android phones. The first
 * test runs a real TLS server on this machine: Issue makes its certificate, Answer serves one
 * connection with it, and the request must succeed or be refused as the case demands. The second
 * only asks OldAndroidCertHandler.For whether a given platform, version and address get a handler
 * at all.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Noxa.Backend;

namespace Noxa.Tests.Backend;

public class CertificateTests : TestRun
{
    /// <summary>
    /// Read once, so the dates of the root and of the certificate are counted from the same moment.
    /// </summary>
    private static readonly DateTimeOffset Today = DateTimeOffset.UtcNow;

    [Theory]
    [InlineData("localhost", 1, true, true)]
    [InlineData("elsewhere.invalid", 1, true, false)]
    [InlineData("localhost", -1, true, false)]
    [InlineData("localhost", 1, false, false)]
    public async Task OnlyASoundCertificateOfThatHostGetsAnAnswer(string name, int daysLeft, bool isIssued, bool isAccepted)
    {
        using var rootKey = ECDsa.Create();
        var rootRequest = new CertificateRequest("CN=Root", rootKey, HashAlgorithmName.SHA256);
        // Marks the root as an authority, which a certificate must be to issue others.
        rootRequest.CertificateExtensions.Add(X509BasicConstraintsExtension.CreateForCertificateAuthority());
        using var root = rootRequest.CreateSelfSigned(Today.AddDays(-9), Today.AddDays(9));
        // The cases are a good certificate, one for another host, one that ran out yesterday, and
        // one signed by itself instead of by the root.
        using var certificate = Issue(name, daysLeft, isIssued ? root : null);
        // Port 0 lets the system choose a free one, so the real number can be read only after
        // Start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Not awaited, because the request has to run at the same time. When the client refuses
        // the certificate the handshake fails in that task, and its exception doesn't reach the
        // test.
        _ = Answer(listener, certificate);

        using var request = new Engine.WebRequest($"https://localhost:{((IPEndPoint)listener.LocalEndpoint).Port}/")
        {
            CertificateHandler = new OldAndroidCertHandler("localhost", [root]), TimeoutSeconds = 20,
        };
        for (request.Send(); !request.IsDone;) await Task.Delay(5);
        // The subject is CN=localhost in every case, even where the host name is wrong, so one log
        // text serves for all refusals.
        Assert.Equal((isAccepted, !isAccepted), (request.IsAnswered(), Logged.Any(line => line.Text.Contains("Bad cert CN=localhost"))));
    }

    [Theory]
    [InlineData(PlatformKind.Android, 23, "https://game.invalid/api/login", true)]
    [InlineData(PlatformKind.Android, 24, "https://game.invalid/api/login", false)]
    [InlineData(PlatformKind.Android, 23, "https://game.invalid.example/", false)]
    [InlineData(PlatformKind.Standalone, 0, "https://game.invalid/", false)]
    public void OnlyOldPhonesCheckTheOwnServerThemselves(PlatformKind platform, int sdk, string url, bool checks)
    {
        (Machine.Application, var application) = Respondent.Of<IApplication>();
        (Machine.Bridge, var bridge) = Respondent.Of<IHostBridge>();
        (application.Answers["Platform"], bridge.Answers["ReadStatic"]) = (platform, sdk);
        // The third address begins with the same letters as this one but belongs to another host,
        // so comparing the start of the text without its end would let it through.
        Config.instance = new Config("""{"backend":{"url":"https://game.invalid/"}}""");
        Assert.Equal(checks, OldAndroidCertHandler.For(url) is not null);
    }

    private static X509Certificate2 Issue(string name, int daysLeft, X509Certificate2? issuer)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        // The name under test goes into the alternative names, while the subject stays the same;
        // the case "elsewhere.invalid" differs only here.
        names.AddDnsName(name);
        request.CertificateExtensions.Add(names.Build());
        var (from, to) = (Today.AddDays(-2), Today.AddDays(daysLeft));
        // A certificate made by an issuer comes without its private key, which the server needs
        // for the handshake, so the key is added; a self-signed one has it already. Its dates have
        // to lie within the nine days either way of the root.
        return issuer is null ? request.CreateSelfSigned(from, to) : request.Create(issuer, from, to, [1]).CopyWithPrivateKey(key);
    }

    private static async Task Answer(TcpListener listener, X509Certificate2 certificate)
    {
        using var client = await listener.AcceptTcpClientAsync();
        await using var stream = new SslStream(client.GetStream());
        await stream.AuthenticateAsServerAsync(certificate);
        // Waits for the first bytes of the request, so that the answer isn't sent before the
        // client has asked.
        await stream.ReadAtLeastAsync(new byte[4096], 1);
        await stream.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"u8.ToArray());
    }
}
