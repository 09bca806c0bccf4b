/*
 * Sends a request to a configured address and reports how it ended, or switches the Wi-Fi through
 * the helper.
 */
using System.Collections;
using Noxa.TestTool.Helper;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Tries a secure connection, or takes the network away from the game.</summary>
public sealed class TLSTesting : Component, IDebugSection
{
    public const string UrlKey = "debug.tls_test.url";

    /// <summary>
    /// The address is looked up when the button is pressed, so the panel opens without one.
    /// </summary>
    public Node[] Furnish() =>
    [
        Deed("Test the secure connection", () => StartRoutine(Test(NeedAddress(UrlKey)))),
        Deeds(Deed("Wi-Fi off", EngineHelper.DisableWifi), Deed("Wi-Fi on", EngineHelper.EnableWifi)),
    ];

    private static IEnumerator Test(string url)
    {
        using var request = new WebRequest(url);
        yield return request.Send();
        // The switch binds tighter than the plus: it matches the result alone, and the prefix
        // stands before each outcome.
        string outcome = "TLS TESTING " + request.Result switch
        {
            WebResult.Success => "SUCCESS",
            WebResult.ConnectionError => "CONNECTION ERROR: " + request.Error,
            WebResult.ProtocolError => "PROTOCOL ERROR: " + request.Error,
            _ => "DATA PROCESSING ERROR" + request.Error,
        };
        Logger.Log(outcome);
        Report(outcome);
    }
}
