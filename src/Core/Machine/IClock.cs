namespace Noxa;

/// <summary>Where time comes from. A test host steps its own clock, so nothing may ask the system past this one.</summary>
public interface IClock
{
    /// <summary>Seconds since the program started; they go on while the game is paused.</summary>
    double RealtimeSinceStartup { get; }

    /// <summary>Goes on while the machine sleeps. Between two runs it may have been set to any other time.</summary>
    DateTime UtcNow { get; }
}
