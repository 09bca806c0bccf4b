/*
 * Converts between a level's three-part place and a single running number, and steps from level to
 * level. The number is level + 20 * (episode - 1) + 100000 * (world - 1), and 0 stands for no
 * valid place. Ordering, hashing, Next and Prev work on that number, while the + and - operators
 * change the parts directly and leave the world as it is.
 */
namespace Noxa;

/// <summary>The place of a level: world, episode and level, each counted from 1.</summary>
[Serializable]
public struct Level : IEquatable<Level>, IComparable<Level>
{
    public const int LevelsPerEpisode = 20;
    public const int LevelsPerWorld = 100000;

    public static readonly Level Min = new(1, 1, 1);
    public static readonly Level Invalid = default;

    /// <summary>The level that the level editor plays.</summary>
    public static readonly Level Editor = new(19, 500, 1);

    public int LevelId;
    public int EpisodeId;
    public int WorldId;

    /// <summary>
    /// One part below 1 clears all three, so the result equals Invalid. A level above 20 is kept
    /// here, and only IsValid rejects it.
    /// </summary>
    public Level(int level, int episode, int world)
    {
        bool valid = level >= 1 && episode >= 1 && world >= 1;
        LevelId = valid ? level : 0;
        EpisodeId = valid ? episode : 0;
        WorldId = valid ? world : 0;
    }

    public Level(int number) => ToSeparateComponents(number, out LevelId, out EpisodeId, out WorldId);

    public static void ToSeparateComponents(int number, out int levelId, out int episodeId, out int worldId)
    {
        if (number < 1)
        {
            levelId = episodeId = worldId = 0;
            return;
        }
        int inWorld = number % LevelsPerWorld;
        worldId = number / LevelsPerWorld + 1;
        // Subtracting 1 first keeps the last level in its own episode: 20 gives 19 / 20 + 1 = 1
        // and so level 20 of episode 1, and 45 gives episode 3, level 45 - 40 = 5.
        episodeId = (inWorld - 1) / LevelsPerEpisode + 1;
        levelId = inWorld - LevelsPerEpisode * (episodeId - 1);
    }

    /// <summary>
    /// Level 5 of episode 3 is 5 + 40 = 45 in world 1 and 100045 in world 2.
    /// </summary>
    public static int ToLevelNumber(int levelId, int episodeId, int worldId) =>
        levelId < 1 || episodeId < 1 || worldId < 1 ? 0 : levelId + LevelsPerEpisode * (episodeId - 1) + LevelsPerWorld * (worldId - 1);

    public static int LevelsInEpisode(int episodeId) => LevelsPerEpisode;

    public readonly int ToInt() => ToLevelNumber(LevelId, EpisodeId, WorldId);

    public readonly bool IsValid() => LevelId is >= 1 and <= LevelsPerEpisode && EpisodeId >= 1 && WorldId >= 1;

    public readonly bool IsLastInEpisode() => LevelId == LevelsPerEpisode;

    public readonly Level Next() => IsValid() ? new Level(ToInt() + 1) : Min;

    /// <summary>
    /// From Min the number falls to 0, which the constructor turns into Invalid; the - operator
    /// throws there instead.
    /// </summary>
    public readonly Level Prev() => IsValid() ? new Level(ToInt() - 1) : Invalid;

    public override readonly string ToString() => ToInt().ToString();

    public override readonly bool Equals(object? other) => other is Level level && Equals(level);

    public readonly bool Equals(Level other) => ToInt() == other.ToInt();

    public override readonly int GetHashCode() => ToInt();

    public readonly int CompareTo(Level other) => ToInt().CompareTo(other.ToInt());

    public static bool operator ==(Level a, Level b) => a.LevelId == b.LevelId && a.EpisodeId == b.EpisodeId && a.WorldId == b.WorldId;

    public static bool operator !=(Level a, Level b) => !(a == b);

    public static bool operator <(Level a, Level b) => a.ToInt() < b.ToInt();

    public static bool operator <=(Level a, Level b) => a.ToInt() <= b.ToInt();

    public static bool operator >(Level a, Level b) => a.ToInt() > b.ToInt();

    public static bool operator >=(Level a, Level b) => a.ToInt() >= b.ToInt();

    public static Level operator ++(Level level) => level + 1;

    public static Level operator --(Level level) => level - 1;

    /// <summary>Moves on by a number of levels inside the world, across its episodes.</summary>
    public static Level operator +(Level level, uint count)
    {
        // The parameter is a copy, so the caller's level stays unchanged. Level 15 of episode 2
        // plus 30 gives episode 3 and level 25, which carries over to level 5 of episode 4. One
        // carry is enough for a valid level, as the remainder adds 19 at most.
        level.EpisodeId += (int)(count / LevelsPerEpisode);
        level.LevelId += (int)(count % LevelsPerEpisode);
        if (level.LevelId <= LevelsPerEpisode) return level;
        level.LevelId -= LevelsPerEpisode;
        level.EpisodeId++;
        return level;
    }

    public static Level operator -(Level level, uint count)
    {
        level.EpisodeId -= (int)(count / LevelsPerEpisode);
        level.LevelId -= (int)(count % LevelsPerEpisode);
        // Borrows from the episode: level 5 of episode 3 minus 10 gives -5, which becomes level 15
        // of episode 2.
        if (level.LevelId < 1)
        {
            level.LevelId += LevelsPerEpisode;
            level.EpisodeId--;
        }
        // Worlds are not crossed backwards, so going before level 1 of episode 1 throws in every
        // world.
        return level.LevelId < 1 || level.EpisodeId < 1
            ? throw new ArgumentOutOfRangeException(nameof(count), "There is no level before the first one.")
            : level;
    }
}
