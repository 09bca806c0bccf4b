using Noxa.Backend.Events;

namespace Noxa;

/// <summary>An episode in the list of all: its land, and what the player has won there. A click leads to it.</summary>
public sealed partial class MiniMapEpisode : Component, IScrollListElement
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

    public Image EpisodeFrame = null!;

    /// <summary>Rounds the land off in the frame's colour.</summary>
    public Image FrameCorners = null!;

    public Color FrameLocked;
    public Color FrameCurrent;
    public Color FrameUnlocked;
    public Sprite? PinCurrent;
    public Sprite? PinUnlocked;

    /// <summary>Odd episodes have the road on their right.</summary>
    public SceneObject RightPathObj = null!;

    public SceneObject LeftPathObj = null!;

    /// <summary>Holds the picture of the first element that the episode brings.</summary>
    public SceneObject HintBackground = null!;

    public Image HintElementIcon = null!;

    /// <summary>Holds the picture of somebody who plays here.</summary>
    public SceneObject AvatarObject = null!;

    public Image AvatarPicture = null!;

    /// <summary>In the pin of the player, who may have a picture too.</summary>
    public Image OwnPicture = null!;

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
        if (GetComponent<Button>() is { } button) button.Enabled = !Lock.Active;
        // It would turn a closed land grey.
        if (GetComponent<PressMotion>() is { } motion) motion.Enabled = !Lock.Active;
        ConfigurePath(progress);
        ConfigureHint();
        ConfigureAvatar();
    }

    public int CountStars() => Sum(PlayerProgress.instance!.GetStarsForLevel);

    public int CountHats() => Sum(level => PlayerProgress.instance!.GetNightmareStateForLevel(level) == true ? 1 : 0);

    /// <summary>Leads the map to the episode.</summary>
    public void ScrollToLevel() =>
        SceneObjectUtil.FindRecursiveInSceneActive<MapController>(World.Current.Scenes.Active)
            ?.ScrollToLevelAfterLoaded(FirstEpisodeLevel + LevelInView);

    private void ConfigurePath(PlayerProgress progress)
    {
        bool isRight = FirstEpisodeLevel.EpisodeId % 2 == 1;
        (RightPathObj.Active, LeftPathObj.Active) = (isRight, !isRight);
        var path = new PathObj(isRight ? RightPathObj : LeftPathObj);
        var (isDone, isOpen) = (progress.IsLevelUnlocked(NextEpisode), progress.IsLevelUnlocked(FirstEpisodeLevel));
        path.Setup(FirstEpisodeLevel == Level.Min, FirstEpisodeLevel.EpisodeId == progress.LastLevel.EpisodeId, isDone, isOpen);
        path.PinImage.Sprite = isDone ? PinUnlocked : PinCurrent;
        EpisodeFrame.Color = FrameCorners.Color = isDone ? FrameUnlocked : isOpen ? FrameCurrent : FrameLocked;
    }

    private void ConfigureHint()
    {
        HintElementIcon.Sprite = (HintManager.Instance?.GetTips() ?? [])
            .Where(hint => hint.Type == DynamicHintsEvent.Type.Element && hint.UnlockedAt.EpisodeId == FirstEpisodeLevel.EpisodeId)
            .OrderBy(hint => hint.UnlockedAt.ToInt()).Select(hint => HintsToIconsMap.Shipped.GetSprite(hint.Name ?? "")).FirstOrDefault();
        HintBackground.Active = HintElementIcon.Sprite is not null;
    }

    private void ConfigureAvatar()
    {
        var (profiles, own) = (PlayerProfiles.instance, Player.instance?.Id ?? PlayerId.Invalid);
        if (own.IsValid && PlayerAvatars.instance?.Get(own) is { Texture: not null } picture) OwnPicture.Sprite = picture;
        AvatarPicture.Sprite = (profiles?.AllProfiles ?? [])
            .Where(friend => friend != own && profiles!.GetProgressForId(friend).EpisodeId == FirstEpisodeLevel.EpisodeId)
            .Select(friend => PlayerAvatars.instance?.Get(friend)).FirstOrDefault(picture => picture?.Texture is not null);
        AvatarObject.Active = AvatarPicture.Sprite is not null;
    }

    private int Sum(Func<Level, int> count)
    {
        int sum = 0;
        for (var level = FirstEpisodeLevel; level < NextEpisode; level++) sum += count(level);
        return sum;
    }
}
