/*
 * Shows the build and the ids of the player, the device and the tracking services, and writes a
 * similar list to the log on request. Services that have no instance yet leave their place blank.
 * The notes keep what Furnish read when it ran, while LogToConsole reads the values anew. Access
 * and messaging tokens pass through Masked on their way out.
 */
using System.Text.RegularExpressions;
using Noxa.Backend;
using Noxa.Tracking;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>The build, and all ids of the player and the device.</summary>
public sealed class DebugInfoPopupConfigurator : Component, IDebugSection
{
    /// <summary>
    /// A token of up to eight characters is masked whole, since four shown ones would be half of it
    /// or more. Of a longer one the last four stay: abcdefghij becomes ******ghij.
    /// </summary>
    private const int LongestHiddenToken = 8, ShownOfToken = 4;

    private static readonly System.Reflection.AssemblyName Engine = typeof(World).Assembly.GetName();

    private static string Build => BuildInfo.instance?.BuildString ?? "";

    private static string LocalId => SystemFingerprint.instance?.GeneratedLocalId ?? "";

    private static string MessagingToken => Masked(FirebaseInstances.Handler?.GetToken());

    /// <summary>Enough to tell two tokens apart, and not enough to use one.</summary>
    public static string Masked(string? token) =>
        token is { Length: > LongestHiddenToken } ? token[^ShownOfToken..].PadLeft(token.Length, '*') : new string('*', token?.Length ?? 0);

    /// <summary>
    /// The build string is cut at its semicolons and put together again with two parts to a line.
    /// The local id appears twice, the second time with a space after each four characters.
    /// </summary>
    public Node[] Furnish() =>
    [
        Note("Build:\n" + string.Join('\n', Build.Split(';').Chunk(2).Select(pair => string.Concat(pair.Select(part => part + "; "))))),
        Note($"Local Id:\n{LocalId}\n{Regex.Replace(LocalId, ".{4}", "$0 ")}"),
        Note($"Backend Id:\n{Player.instance?.Id}"),
        Note($"Facebook Id:\n{Facebook.instance?.Id}"),
        Note($"{Engine.Name} Version:\n{Engine.Version}"),
        Note($"Tracking session Id:\n{TrackingEvents.instance?.TrackingSessionId}"),
        Note($"Firebase Id:\n{MessagingToken}"),
        Note($"DevToDevId: \nuserId:{DevToDevService.Started?.UserId}\ndeviceId:{Machine.Application.DeviceId}"),
        Deed("Write it to the log", LogToConsole),
    ];

    public static void LogToConsole()
    {
        var network = Facebook.instance;
        Logger.Log($"""
            Build: {Build}
            Local Id: {LocalId}
            Backend Id: {Player.instance?.Id}
            Tracking session Id: {TrackingEvents.instance?.TrackingSessionId}
            Facebook Id: {network?.Id}
            Dev2dev user id: {DevToDevService.Started?.UserId}
            Dev2dev device id: {Machine.Application.DeviceId}
            Facebook Access Token: {Masked(network?.ClassicToken)}
            Facebook Limited Token: {Masked(network?.LimitedToken)}
            Firebase Token: {MessagingToken}
            {Engine.Name} Version: {Engine.Version}
            InviteId: {InviteController.instance?.GetId()}

            """);
        Report($"The log is in {Logger.Folder}.");
    }

    /// <summary>
    /// No collection is forced, so the number includes garbage that is still waiting for one.
    /// </summary>
    protected override void Start() => Logger.LogWarning(GC.GetTotalMemory(forceFullCollection: false));
}
