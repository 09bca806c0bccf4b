/*
 * Keeps two views of the network: what the machine claims, and what the last check of the server's
 * address has shown. Update compares the claim each frame and starts Check as a routine when its
 * time has come; IsChecking keeps a second one from starting. Check turns the claim into the
 * measured state, on which InternetReachable and WifiConnection rest, so listeners hear of a
 * changed network before these two follow.
 */
using System.Collections;

namespace Noxa;

/// <summary>
/// Asks an address of the server now and then, and at once when the machine's network changes. One failure proves nothing: it is checked
/// again before anybody hears of it.
/// </summary>
public sealed class Reachability : IReachability
{
    public delegate void InternetReachableCallback(bool internetReachable);

    public delegate void ReachabilityChangedCallback(NetworkReachability reachability);

    public const string ReachabilityUrl = "reachability.url";
    public const string ReachabilityTimeout = "reachability.timeout_seconds";
    public const string ReachabilityInterval = "reachability.check_interval_seconds";
    private const float DeviceReachabilityChangedIntervalSeconds = 1;

    public static IReachability? instance;

    /// <summary>A tester wants the game to take the device for offline.</summary>
    [PerRun]
    public static bool IsSwitchedOff;

    private readonly IRoutineHost RoutineHost;
    private readonly ITime Time;
    private readonly string PingUrl;
    private readonly bool isOnThisMachine;
    private readonly int TimeoutSeconds;
    private readonly float CheckIntervalSeconds;
    private NetworkReachability LastMeasuredReachability;
    private NetworkReachability ReachabilityByDevice;
    private bool IsChecking;
    private float NextCheckTime;

    public Reachability(IRoutineHost host, ITime time, IConfig config)
    {
        (RoutineHost, Time) = (host, time);
        PingUrl = config.GetString(ReachabilityUrl);
        // Stays false for an empty or malformed address, since TryCreate fails without throwing.
        isOnThisMachine = Uri.TryCreate(PingUrl, UriKind.Absolute, out var address) && address.IsLoopback;
        TimeoutSeconds = config.GetInt(ReachabilityTimeout);
        CheckIntervalSeconds = config.GetInt(ReachabilityInterval);
        // Until the first check ends, the machine's claim is taken at its word.
        LastMeasuredReachability = DeviceReachability;
    }

    public event InternetReachableCallback? OnInternetReachable;

    public event ReachabilityChangedCallback? OnReachabilityChanged;

    /// <summary>A browser build has come from the server.</summary>
    public bool InternetReachable =>
        !Platform.IsLocal && (Platform.IsWeb || LastMeasuredReachability != NetworkReachability.NotReachable);

    /// <summary>
    /// Also true in a browser, and for a server on this machine once it has answered.
    /// </summary>
    public bool WifiConnection =>
        !Platform.IsLocal && (Platform.IsWeb || LastMeasuredReachability == NetworkReachability.ReachableViaLocalAreaNetwork);

    public string LastMeasuredReachabilityString => Name(LastMeasuredReachability);

    public string DeviceReachabilityString => Name(DeviceReachability);

    /// <summary>A game without a server is offline, and one on this machine is within reach, whatever the machine's network does.</summary>
    private NetworkReachability DeviceReachability => PingUrl.Length == 0 || IsSwitchedOff ? NetworkReachability.NotReachable
        : isOnThisMachine ? NetworkReachability.ReachableViaLocalAreaNetwork
        : Machine.Application.Network;

    public void Update()
    {
        // A change of network during a check is noticed only in the first frame after it.
        if (IsChecking) return;
        var device = DeviceReachability;
        if (device != ReachabilityByDevice)
        {
            ReachabilityByDevice = device;
            OnReachabilityChanged?.Invoke(device);
            // Replaces the planned time, be it sooner or later; a further change within that
            // second puts the check off again.
            NextCheckTime = Time.RealtimeSinceStartup + DeviceReachabilityChangedIntervalSeconds;
        }
        if (Time.RealtimeSinceStartup < NextCheckTime) return;
        IsChecking = true;
        RoutineHost.HostRoutine(Check());
    }

    private static string Name(NetworkReachability reachability) => reachability switch
    {
        NetworkReachability.NotReachable => "none",
        NetworkReachability.ReachableViaCarrierDataNetwork => "carrier",
        NetworkReachability.ReachableViaLocalAreaNetwork => "wifi",
        _ => "unknown",
    };

    private IEnumerator Check()
    {
        bool answers = Platform.IsWeb;
        bool hasNetwork = ReachabilityByDevice != NetworkReachability.NotReachable;
        string? complaint = null;
        // Who is online gets a second try before being called offline; who is offline already
        // needs only one. With a timeout of 10 seconds, the loss of a silent server is thus told
        // after about 20. In a browser or without a network nothing is sent.
        for (int tries = InternetReachable ? 2 : 1; tries > 0 && !answers && hasNetwork; tries--)
        {
            using var request = new WebRequest(PingUrl) { TimeoutSeconds = TimeoutSeconds };
            yield return request.SendExtension();
            answers = request.IsAnswered();
            complaint = request.Error ?? $"HTTP {request.ResponseCode}";
        }
        // Must stand before the new state is stored: InternetReachable still gives the old one
        // here, so the warning comes when the connection is lost and not after every failed check.
        if (!answers && hasNetwork && InternetReachable)
            Logger.LogWarning($"The game is offline, for {PingUrl} doesn't answer: {complaint}");
        LastMeasuredReachability = answers ? ReachabilityByDevice : NetworkReachability.NotReachable;
        // The state and the next time are settled before the event, so listeners read the new
        // values, and one that throws doesn't keep later checks from starting.
        IsChecking = false;
        NextCheckTime = Time.RealtimeSinceStartup + CheckIntervalSeconds;
        OnInternetReachable?.Invoke(InternetReachable);
    }
}
