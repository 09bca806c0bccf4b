using System.Collections;

namespace Noxa;

/// <summary>How the game sends its requests, and what it counts as an answer.</summary>
public static class WebRequestExtensions
{
    private const int Tries = 3;

    public static IAsyncOperation SendExtension(this WebRequest webRequest)
    {
        webRequest.CertificateHandler = Backend.OldAndroidCertHandler.For(webRequest.Url);
        return webRequest.Send();
    }

    /// <summary>Files come without a status, so they count when there is anything in them.</summary>
    public static bool IsSuccess(this WebRequest request) =>
        !request.IsConnectionError && string.IsNullOrEmpty(request.Error)
        && (request.ResponseCode is 200 or 304 || request is { ResponseCode: 0, ReceivedBytes: > 0 });

    /// <summary>A server is there and has no objection.</summary>
    public static bool IsAnswered(this WebRequest request) => request.IsSuccess() && request.ResponseCode != 0;

    /// <summary>Fetches something that ships with the game; a failed try is repeated.</summary>
    /// <param name="create">Makes the request of each try.</param>
    /// <param name="accept">Takes a successful answer; false counts as a failed try.</param>
    /// <param name="complain">Told of each failed try, counted from 0.</param>
    public static IEnumerator Fetch(Func<WebRequest> create, Func<WebRequest, int, bool> accept, Action<WebRequest, int> complain)
    {
        for (int i = 0; i < Tries; i++)
        {
            using var request = create();
            yield return request.SendExtension();
            if (request.IsSuccess() && accept(request, i)) yield break;
            complain(request, i);
        }
    }
}
