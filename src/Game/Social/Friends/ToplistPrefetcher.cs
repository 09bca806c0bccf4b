using System.Collections;

namespace Noxa;

/// <summary>Fetches, without hurry, the friends' scores of the levels around the player's, so that no popup has to wait for them.</summary>
public sealed class ToplistPrefetcher : Component
{
    private const int LevelsBefore = 4, MostLevels = 10;
    private const float ShortestPause = 1, LongestPause = 5;

    protected override void Start() => StartRoutine(Prefetch());

    private static IEnumerator Prefetch()
    {
        while (Toplists.instance is null || PlayerProgress.instance is null || Facebook.instance is null) yield return null;
        if (!Facebook.instance.IsLoggedIn) yield break;
        var level = new Level(Math.Max(1, PlayerProgress.instance.CurrentLevel.ToInt() - LevelsBefore));
        var random = new Random();
        for (int i = 0; i < MostLevels && level <= PlayerProgress.instance.LastLevel; i++, level = level.Next())
        {
            Toplists.instance.GetForLevel(level);
            yield return Wait.Seconds(random.Range(ShortestPause, LongestPause));
        }
    }
}
