namespace Noxa;

/// <summary>Somebody with a large picture, and how they did in a level.</summary>
public sealed class PlayerFrameConfigurator : Component
{
    private const int Resolution = 128;

    /// <summary>Shows the small picture, until the large one has come.</summary>
    public AvatarUI? Avatar;

    /// <summary>Lies over the small picture.</summary>
    public Image? LargePicture;

    public TextShortener? FriendNameShortener;
    public Text? FriendId;
    public Text? Score;
    public Text? Rank;

    /// <summary>Holds <see cref="Rank"/>.</summary>
    public SceneObject? RankBadge;

    /// <summary>It was fetched for this frame alone, and goes with it.</summary>
    private Sprite? downloaded;

    /// <param name="friendId">Who is shown.</param>
    /// <param name="score">Below 0 for none.</param>
    /// <param name="rank">From 1; anything less for none.</param>
    public void Configure(PlayerId friendId, int score, int rank)
    {
        Avatar?.SetId(friendId);
        if (PlayerAvatars.instance is { } avatars) StartRoutine(avatars.DownloadAsyncSprite(friendId, Resolution, Show));
        FriendNameShortener?.SetShortText(NameOf(friendId));
        FriendId?.Value = $"{friendId}";
        Score?.Value = score < 0 ? "" : ScoreCounter.FormatScore(score);
        Rank?.Value = $"{rank}";
        RankBadge?.Active = rank > 0;
    }

    protected override void OnDestroy() => downloaded?.Texture.Dispose();

    /// <summary>The player may not have a name yet.</summary>
    private static string NameOf(PlayerId id) => PlayerProfiles.instance?.GetFirstNameForId(id) is { Length: > 0 } name ? name
        : id == Player.instance?.Id ? Texts.instance!.Get("popup.friend_passed.you") : "";

    private void Show(Sprite picture)
    {
        downloaded?.Texture.Dispose();
        downloaded = picture;
        if (LargePicture.IsAlive()) (LargePicture.Sprite, LargePicture.SceneObject.Active) = (picture, true);
    }
}
