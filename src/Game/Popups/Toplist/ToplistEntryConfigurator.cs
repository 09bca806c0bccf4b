/*
 * Shows one entry of the top list: picture, name, score and place, with marks for the first
 * places, for the player and for a friend's life. Configure fills the whole row and may run again
 * on the same row for another person, so it sets each mark on or off anew. While enabled, the row
 * also listens for sent lives and profile changes, and compares them with the stored PlayerId to
 * see whether they concern it.
 */
namespace Noxa;

/// <summary>One place of a level's top list. It shows one person after another as the list scrolls.</summary>
public sealed class ToplistEntryConfigurator : Component, IScrollListElement
{
    private const int NAME_CHARS_LIMIT = 6;

    public AvatarUI? PlayerAvatar;
    public Text PlayerName = null!, PlayerScore = null!, Ordinal = null!;
    public Image Crown = null!;

    /// <summary>For the first places, as far as they go.</summary>
    public Sprite[] Crowns = [];

    /// <summary>Lies under the player's own place.</summary>
    public SceneObject? Highlight;

    /// <summary>Marks a friend who has had the day's life.</summary>
    public SceneObject? Tick;

    private PlayerId PlayerId;
    private int Index;

    private bool IsPlayerItself => PlayerId == Player.instance?.Id;

    public void Configure(PlayerId id, string name, int score, int index)
    {
        (PlayerId, Index) = (id, index);
        PlayerName.Value = StringUtil.Shorten3Dots(name, NAME_CHARS_LIMIT)!;
        PlayerScore.Value = ScoreCounter.FormatScore(score);
        Ordinal.Value = $"{index + 1}";
        // With three crowns, indices 0 to 2 get one and index 3 hides it, which also clears a
        // crown left by the row's last person.
        Crown.SceneObject.Active = index < Crowns.Length;
        if (index < Crowns.Length) Crown.Sprite = Crowns[index];
        Highlight?.Active = IsPlayerItself;
        // This must come before SetId, which reads the flag to decide whether the button can be
        // pressed.
        PlayerAvatar?.SetInteractableWhenPlayer();
        PlayerAvatar?.SetId(id);
        // The event handler is called with the row's own id to give the tick its first state; it
        // relies on PlayerId being set above.
        OnLifeSended(id);
    }

    public int GetId() => Index;

    public void SetId(int id) => Index = id;

    public RectTransform GetTransfrom() => (RectTransform)Transform;

    protected override void OnEnable()
    {
        PlayerProfiles.OnLifeSended += OnLifeSended;
        MyProfile.Instance?.OnProfileChanged += OnProfileChanged;
    }

    protected override void OnDisable()
    {
        PlayerProfiles.OnLifeSended -= OnLifeSended;
        MyProfile.Instance?.OnProfileChanged -= OnProfileChanged;
    }

    private void OnLifeSended(PlayerId friend)
    {
        if (friend == PlayerId && PlayerProfiles.instance is { } profiles)
            Tick?.Active = !IsPlayerItself && !profiles.CanSendLifeToId(friend) && !profiles.GetExtraForId(friend);
    }

    private void OnProfileChanged(string? name, string? avatar)
    {
        if (IsPlayerItself) PlayerName.Value = name ?? "";
    }
}
