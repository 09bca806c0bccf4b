namespace Noxa;

public static class BrowserCheck
{
    /// <summary>Whether the page runs in a browser that needs another treatment; so far no build can tell.</summary>
    public static bool IsEdge() => false;
}
