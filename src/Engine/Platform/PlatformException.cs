namespace Noxa.Engine;

/// <summary>The machine lacks something that the game can't do without.</summary>
public sealed class PlatformException(string message) : PlainException(message)
{
    internal static string DriverMissing => PlainWords.Say(
        "The graphics driver can’t draw with OpenGL 3.3, which the game needs. A newer driver usually helps.",
        "Der Grafiktreiber beherrscht OpenGL 3.3 nicht, das dieses Spiel braucht. Meist hilft ein neuerer.");
}
