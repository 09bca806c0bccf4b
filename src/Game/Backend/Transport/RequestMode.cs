namespace Noxa.Backend.Internal;

/// <summary>Testers record the server's answers once and play them back without it.</summary>
public enum RequestMode
{
    Passthru = 0,
    Record = 1,
    Playback = 2,
}
