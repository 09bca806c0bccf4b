/*
 * Shows the avatar, name and background of one member, for rows that add their own details.
 * ShowMember stores the id and draws everything from it. While enabled, the row listens to
 * MyProfile, so that the player's own row follows a changed name or picture.
 */
namespace Noxa;

/// <summary>A row about one member of the team. The player's own has another colour.</summary>
public abstract class MemberRow : Component
{
    public static readonly Color PlayerColor = Color.Parse("#DFF7C6");

    public AvatarUI Avatar = null!;
    public TextShortener MemberName = null!;
    public Image Background = null!;

    public PlayerId PlayerId { get; private set; }

    public bool IsPlayerItself => PlayerId == Player.instance?.Id;

    protected static IPlayerProfiles Profiles => PlayerProfiles.instance!;

    protected void ShowMember(PlayerId id)
    {
        // Comes first, because IsPlayerItself and ShowName read it.
        PlayerId = id;
        Avatar.SetInteractableWhenPlayer();
        Avatar.SetId(id);
        Background.Color = IsPlayerItself ? PlayerColor : Color.White;
        ShowName();
    }

    protected virtual string Shorten(string name) => StringUtil.Shorten3Dots(name, 23)!;

    protected override void OnEnable() => MyProfile.Instance?.OnProfileChanged += OnProfileChanged;

    protected override void OnDisable() => MyProfile.Instance?.OnProfileChanged -= OnProfileChanged;

    private void ShowName() => MemberName.SetShortText(Shorten(Profiles.GetNameForId(PlayerId) ?? ""));

    private void OnProfileChanged(string? name, string? avatar)
    {
        // Only the player's own profile has changed, so other rows have nothing to redraw.
        if (!IsPlayerItself) return;
        ShowName();
        Avatar.UpdateAvatar();
    }
}
