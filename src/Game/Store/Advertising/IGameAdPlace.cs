namespace Noxa;

/// <summary>A place for ads within a level.</summary>
public interface IGameAdPlace
{
    /// <summary>The first level that may offer the ad.</summary>
    Level MinLevel { get; }

    /// <summary>Offered after so many moves; negative: when only so many are left; 0: never.</summary>
    int Moves { get; }
}
