namespace Noxa.Gallery;

/// <summary>The game's own look at the network, with a server on this machine or with none.</summary>
public static class Connection
{
    public static void Set(bool isOnline)
    {
        string url = isOnline ? "http://localhost/" : "";
        Reachability.instance = new Reachability(null!, new TimeProvider(), new Config(
            $$"""{ "reachability": { "url": "{{url}}", "timeout_seconds": 1, "check_interval_seconds": 1 } }"""));
    }
}
