namespace Noxa;

/// <summary>An episode in the list of all: its land, and what the player has won there. A click leads to it.</summary>
public sealed class MiniMapEpisode : Component, IScrollListElement
{
    private const int LevelInView = 2;

    public EpisodeLandSetter Land = null!;
    public Text EpisodeNumber = null!;
    public Text StarCounter = null!;

    /// <summary>What the player has won here.</summary>
    public SceneObject Won = null!;

    /// <summary>Shown when the player has won nightmares here.</summary>
    public SceneObject Hat = null!;
    public Text HatCounter = null!;

    /// <summary>Lies over an episode that is still closed.</summary>
    public SceneObject Lock = null!;

    /// <summary>The player is here.</summary>
    public SceneObject Current = null!;

    private int id;

    [NotCopied]
    public Level FirstEpisodeLevel { get; private set; }

    private Level NextEpisode => new(1, FirstEpisodeLevel.EpisodeId + 1, FirstEpisodeLevel.WorldId);

    public int GetId() => id;

    public RectTransform GetTransfrom() => (RectTransform)Transform;

    /// <param name="value">0 for the first episode.</param>
    public void SetId(int value)
    {
        id = value;
        FirstEpisodeLevel = new Level(1, value + 1, 1);
        var progress = PlayerProgress.instance!;
        Land.EpisodeId = FirstEpisodeLevel.EpisodeId;
        Land.Configure();
        EpisodeNumber.Value = $"{FirstEpisodeLevel.EpisodeId}";
        StarCounter.Value = $"{CountStars()}";
        int hats = CountHats();
        Hat.Active = hats > 0 && NightmareMode.instance is { IsSupported: true };
        HatCounter.Value = $"{hats}";
        Lock.Active = !progress.IsLevelUnlocked(FirstEpisodeLevel);
        Won.Active = !Lock.Active;
        Current.Active = progress.ActualLevel.EpisodeId == FirstEpisodeLevel.EpisodeId;
        if (GetComponent<Button>() is { } button) button.Interactable = !Lock.Active;
    }

    public int CountStars() => Sum(PlayerProgress.instance!.GetStarsForLevel);

    public int CountHats() => Sum(level => PlayerProgress.instance!.GetNightmareStateForLevel(level) == true ? 1 : 0);

    /// <summary>Leads the map to the episode.</summary>
    public void ScrollToLevel() =>
        SceneObjectUtil.FindRecursiveInSceneActive<MapController>(World.Current.Scenes.Active)
            ?.ScrollToLevelAfterLoaded(FirstEpisodeLevel + LevelInView);

    private int Sum(Func<Level, int> count)
    {
        int sum = 0;
        for (var level = FirstEpisodeLevel; level < NextEpisode; level++) sum += count(level);
        return sum;
    }
}
