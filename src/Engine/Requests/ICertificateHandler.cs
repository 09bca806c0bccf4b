using System.Security.Cryptography.X509Certificates;

namespace Noxa.Engine;

/// <summary>Decides in the system's place whether a server is who it says it is.</summary>
public interface ICertificateHandler
{
    /// <summary>Called beside the game.</summary>
    /// <param name="certificateData">The server's own certificate, in DER.</param>
    /// <param name="intermediates">What the server has sent along with it.</param>
    bool ValidateCertificate(byte[] certificateData, X509Certificate2Collection intermediates);
}
