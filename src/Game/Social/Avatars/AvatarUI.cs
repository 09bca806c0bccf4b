/*
 * Shows a person's picture with its extras: tick, plus sign, pencil and tooltip. SetId and SetUrl
 * choose whom it shows, each clearing the other's value, and then call UpdateAvatar, which looks
 * the picture up and falls back to the placeholder. While enabled, the component repeats
 * UpdateAvatar when the picture atlas or the player's profile changes, so a picture that arrives
 * late still appears. The parts are optional, and missing ones are passed over.
 */
using Noxa.Animation;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows a player's picture, or a free place for one.</summary>
public sealed class AvatarUI : Component
{
    /// <summary>
    /// FocusAnim takes half a second in all: 0.3 to grow to 1.2 times the size, then 0.2 to shrink
    /// back.
    /// </summary>
    private const float GrowTime = 0.3f, ShrinkTime = 0.2f, Grown = 1.2f;

    public Image? AvatarImage;

    /// <summary>On the player's own picture, while it can be changed.</summary>
    public SceneObject? EditProfileImage;

    /// <summary>On a free place.</summary>
    public SceneObject? AddSign;

    public SceneObject? Tick;
    public SceneObject? Tooltip;
    public Text? ToolTipText;

    /// <summary>Otherwise the first name.</summary>
    public bool FullNameTooltip;

    /// <summary>Lets the player change name and picture.</summary>
    public FlowAction? MyProfilePopup;

    public bool InteractableWhenPlayer;

    /// <summary>
    /// The sprite that AvatarImage had before the first update, kept once and used whenever no
    /// picture is found.
    /// </summary>
    private Sprite? placeholder;

    [NotCopied]
    public PlayerId Id { get; private set; }

    /// <summary>For players whose id nobody knows.</summary>
    [NotCopied]
    public string? Url { get; private set; }

    /// <summary>
    /// The check for Invalid keeps a free place from passing for the player.
    /// </summary>
    public bool IsPlayer => Id != PlayerId.Invalid && Id == Player.instance?.Id;

    public void SetId(PlayerId id)
    {
        (Id, Url) = (id, null);
        bool valid = id != PlayerId.Invalid;
        UpdateAvatar();
        SetTick(valid);
        SetAddSign(!valid);
        SetToolTip(valid, id);
        // A free place can be pressed. A taken one can be pressed only if it shows the player and
        // InteractableWhenPlayer was set before this call; a friend's picture cannot.
        if (GetComponent<Button>() is { } button) button.Interactable = !valid || IsPlayerInteractable(id);
    }

    /// <summary>
    /// With the id invalid, FindPicture goes by the address and IsPlayer is false. The plus sign is
    /// hidden because the place is taken, although its id is unknown.
    /// </summary>
    public void SetUrl(string url)
    {
        (Id, Url) = (PlayerId.Invalid, url);
        UpdateAvatar();
        SetTick(false);
        SetAddSign(false);
    }

    public void UpdateAvatar()
    {
        if (AvatarImage.IsAlive())
        {
            // A widget that is used again must not keep the picture of the one before.
            placeholder ??= AvatarImage.Sprite;
            AvatarImage.Sprite = FindPicture() ?? placeholder;
        }
        if (EditProfileImage.IsAlive()) EditProfileImage.Active = IsPlayer && MyProfile.Instance?.IsEditable() == true;
    }

    public void EditProfile()
    {
        // Asked again at the press, since the profile may have stopped being editable after the
        // pencil was last updated. A copy is started because avatars can share one and the same
        // action.
        if (IsPlayer && MyProfile.Instance?.IsEditable() == true && MyProfilePopup is not null)
            Flow.instance?.StartAction(DataAsset.Copy(MyProfilePopup));
    }

    public void SetTick(bool visible) => SetActive(Tick, visible);

    public void SetAddSign(bool visible) => SetActive(AddSign, visible);

    public void SetToolTip(bool validPlayer, PlayerId id)
    {
        // For an invalid player the old text stays as it is.
        if (!validPlayer || !ToolTipText.IsAlive()) return;
        ToolTipText.Value =
            (FullNameTooltip ? PlayerProfiles.instance?.GetNameForId(id) : PlayerProfiles.instance?.GetFirstNameForId(id)) ?? "";
    }

    public void HideTooltip() => SetActive(Tooltip, false);

    public void Active() => ShowChildren(true);

    public void Inactive() => ShowChildren(false);

    public void SetInteractableWhenPlayer() => InteractableWhenPlayer = true;

    public bool IsPlayerInteractable(PlayerId id) => InteractableWhenPlayer && id == Player.instance?.Id;

    /// <summary>Grows for a moment, to be found among others.</summary>
    public void FocusAnim() => ChainSerial.Assign(SceneObject)
        .Add(Scaler.Assign(SceneObject).Setup(SceneObject, Grown, 1).Time(GrowTime))
        .Add(Scaler.Assign(SceneObject).Setup(SceneObject, 1, Grown).Time(ShrinkTime))
        .StartAnimation();

    protected override void OnEnable()
    {
        // Both are kept in locals so that the handlers are later removed from the same objects
        // they were added to, even if the static instances have changed by then.
        var (pictures, profile) = (PlayerAvatars.instance, MyProfile.Instance);
        pictures?.OnAtlasUpdated += UpdateAvatar;
        // Whom it shows may be said only later, or change as a list scrolls.
        profile?.OnProfileChanged += OnMyProfileChanged;
        UntilDisabled(() =>
        {
            pictures?.OnAtlasUpdated -= UpdateAvatar;
            profile?.OnProfileChanged -= OnMyProfileChanged;
        });
        // Changes made while the component was disabled went unheard, so it catches up here.
        UpdateAvatar();
    }

    private void OnMyProfileChanged(string? name, string? avatar) => UpdateAvatar();

    /// <summary>
    /// The id goes before the address. Null, for a free place or a picture not yet there, brings
    /// back the placeholder.
    /// </summary>
    private Sprite? FindPicture() =>
        Id != PlayerId.Invalid ? PlayerAvatars.instance?.Get(Id) : Url is { Length: > 0 } url ? PlayerAvatars.instance?.Get(url) : null;

    private void ShowChildren(bool shown)
    {
        // Goes through a copy of the direct children, so the loop holds even if switching one
        // changes the collection.
        foreach (var child in Transform.Children.ToArray()) child.SceneObject.Active = shown;
    }

    private static void SetActive(SceneObject? part, bool active)
    {
        if (part.IsAlive()) part.Active = active;
    }
}
