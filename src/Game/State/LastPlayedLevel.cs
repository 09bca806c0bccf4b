/*
 * Reads the stored number once when created, then answers from memory and writes each new level to
 * the preferences. With nothing stored, the level is Level.Invalid.
 */
namespace Noxa;

/// <summary>Remembers across runs which level was started last.</summary>
public sealed class LastPlayedLevel(IPlayerPrefs playerPrefs) : ILastPlayedLevel
{
    private const string PREFS_KEY = "Noxa.LastPlayedLevel";

    public static ILastPlayedLevel? instance;

    private Level level = playerPrefs.HasKey(PREFS_KEY) ? new Level(playerPrefs.GetInt(PREFS_KEY, 0)) : Level.Invalid;

    public Level Level
    {
        get => level;
        set
        {
            level = value;
            playerPrefs.SetInt(PREFS_KEY, value.ToInt());
        }
    }
}
