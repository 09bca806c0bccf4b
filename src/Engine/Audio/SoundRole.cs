namespace Noxa.Engine;

/// <summary>How a sound gets along with the music.</summary>
public enum SoundRole : byte
{
    Effect,

    /// <summary>An effect big enough to turn the music down for a moment.</summary>
    Accent,

    Music,

    /// <summary>Silences the music while it plays.</summary>
    Jingle,
}
