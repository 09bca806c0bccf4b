using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Noxa.Backend;

/// <summary>Checks the certificate of the game's own servers on phones whose own check is too old to be relied on.</summary>
/// <param name="host">Of the one request that this is made for.</param>
/// <param name="roots">Trusted in place of the system's.</param>
public sealed class OldAndroidCertHandler(string host, X509Certificate2Collection? roots = null) : ICertificateHandler
{
    private const int FirstSoundSdk = 24;
    private const string ServerUsage = "1.3.6.1.5.5.7.3.1";

    private static readonly string[] OwnAddresses = ["backend.url", "backend.mobile_url", "reachability.url"];

    /// <summary>None where the system's own check holds.</summary>
    public static OldAndroidCertHandler? For(string url) =>
        Machine.Application.Platform == PlatformKind.Android && HostOf(url) is { } host && Config.instance is Config config
        && OwnAddresses.Any(key => config.Has(key) && HostOf(config.GetString(key)) == host) && AndroidHelper.GetSDK() < FirstSoundSdk
            ? new OldAndroidCertHandler(host)
            : null;

    public bool ValidateCertificate(byte[] certificateData, X509Certificate2Collection intermediates)
    {
        try
        {
            using var certificate = X509CertificateLoader.LoadCertificate(certificateData);
            if (IsTrusted(certificate, intermediates) && certificate.MatchesHostname(host)) return true;
            Logger.LogError("Bad cert " + certificate.Subject);
        }
        catch (CryptographicException error)
        {
            Logger.LogError("Bad cert " + error.Message);
        }
        return false;
    }

    private static string? HostOf(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && !address.IsFile ? address.IdnHost : null;

    private bool IsTrusted(X509Certificate2 certificate, X509Certificate2Collection intermediates)
    {
        using var chain = new X509Chain();
        var policy = chain.ChainPolicy;
        // As for every other request.
        policy.RevocationMode = X509RevocationMode.NoCheck;
        policy.ApplicationPolicy.Add(new Oid(ServerUsage));
        policy.ExtraStore.AddRange(intermediates);
        if (roots is not null)
        {
            policy.TrustMode = X509ChainTrustMode.CustomRootTrust;
            policy.CustomTrustStore.AddRange(roots);
        }
        return chain.Build(certificate);
    }
}
