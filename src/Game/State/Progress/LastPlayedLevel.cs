/*
 * Keeps the level in a field and mirrors it to the prefs: the constructor reads the stored number
 * once, and each set writes through at once, so reading never touches the prefs.
 */
namespace Noxa;

/// <summary>Remembers across runs which level was started last.</summary>
public sealed class LastPlayedLevel : ILastPlayedLevel
{
    public const string PREFS_KEY = "Noxa.LastPlayedLevel";

    public static ILastPlayedLevel? instance;

    private readonly IPlayerPrefs PlayerPrefs;
    private Level level;

    public LastPlayedLevel(IPlayerPrefs playerPrefs)
    {
        PlayerPrefs = playerPrefs;
        level = new Level(playerPrefs.GetInt(PREFS_KEY, 0));
    }

    public Level Level
    {
        get => level;
        set
        {
            level = value;
            PlayerPrefs.SetInt(PREFS_KEY, value.ToInt());
        }
    }
}
