/*
 * Asks the tools server to reset the special sale for the level in the field, then reports the
 * error or the success.
 */
using System.Collections;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugSpecialSale : Component, IDebugSection
{
    public const string ToolsUrl = "debug.tools.url";

    private readonly InputField Input = Entry("1");

    public Node[] Furnish() => [Labelled("Level", Input), Deed("Reset on the server", Reset)];

    /// <summary>
    /// Runs on the shared host, so the request doesn't depend on this component staying alive.
    /// </summary>
    public void Reset() => RoutineHost.instance!.HostRoutine(
        Send(NeedAddress(ToolsUrl) + "tools/resetSpecialSale"
            + RequestUtils.CreateURLParams(new Dictionary<string, string> { ["level"] = Input.Value })));

    private static IEnumerator Send(string address)
    {
        using var request = new WebRequest(address);
        yield return request.SendExtension();
        Report(request.Error ?? "The sale is reset.");
    }
}
