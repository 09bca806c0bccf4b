namespace Noxa;

/// <summary>Levels already won can be played again as nightmares, for hats.</summary>
public interface INightmareMode
{
    /// <summary>The mode exists in this build.</summary>
    bool IsSupported { get; }

    /// <summary>Supported, open to the player, and the level can be played so.</summary>
    bool IsEnabledForLevel(Level level);

    /// <summary>The mode is open to the player.</summary>
    bool IsActive();

    void SetActive(bool state);

    /// <summary>Whether the next level is played as a nightmare: the player's wish, as long as the mode is open.</summary>
    bool PlayInNightmareMode { get; set; }

    Level MinLevel { get; }

    void Unlock(Level from, Level to, bool saveProgress);
}
