namespace Noxa.Backend;

/// <summary>Whether the player hears something, as reports name it.</summary>
public sealed record SoundStatus(string Status)
{
    public static readonly SoundStatus ON = new("on");
    public static readonly SoundStatus OFF_GAME = new("off_game");

    /// <summary>The game would make sounds, but the device is mute.</summary>
    public static readonly SoundStatus OFF_SYSTEM = new("off_system");

    public static SoundStatus GetStatus(bool systemSound, bool appSound) => !appSound ? OFF_GAME : systemSound ? ON : OFF_SYSTEM;

    public override string ToString() => Status;
}
