namespace Noxa;

/// <summary>Where time comes from. A test host steps its own clock, so nothing may ask the system past this one.</summary>
public interface IClock
{
    /// <summary>Seconds since the program started; they go on while the game is paused.</summary>
    double RealtimeSinceStartup { get; }

    DateTime UtcNow { get; }
}
