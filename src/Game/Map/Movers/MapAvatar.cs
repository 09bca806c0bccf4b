using System.Collections;
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The player or a friend at the pin of the level that they have come to.</summary>
public sealed class MapAvatar : MapProgressMover, IMapHover
{
    public enum AvatarIconState
    {
        None,
        Heart,
        Tick,
    }

    /// <summary>A click so near the heart is meant for it.</summary>
    private const float HeartReach = 0.3f;

    private const float HopSeconds = 0.35f;
    private const float HopHeight = 0.55f;

    /// <summary>Whoever returns after longer than this many levels doesn't hop through all of them.</summary>
    private const int LongestWay = 5;

    public PlayerId FriendId;
    public MapAvatarController AvatarController = null!;

    /// <summary>Shows a picture of the person, when there is one.</summary>
    public SpriteRenderer AvatarImage = null!;

    /// <summary>Stands in for those without a picture.</summary>
    public SceneObject? Face;

    /// <summary>Marks the player's own picture while it can be changed.</summary>
    public SceneObject? Edit;

    /// <summary>Marks a friend who may get a life.</summary>
    public SpriteRenderer? Heart;

    public AvatarIconState IconState;

    /// <summary>Around the picture; friends have one of their own.</summary>
    public SpriteRenderer? Marker;

    public Sprite? FriendMarker;

    /// <summary>Opens the player's profile.</summary>
    public FlowAction? MyProfileAction;

    /// <summary>Makes the avatar lean aside where something else is over its pin.</summary>
    public MarkerLean? Lean;

    /// <summary>The room for the picture.</summary>
    public Vector2 PictureSize = Vector2.One;

    /// <summary>Stands close to those at the same pin.</summary>
    public bool IsFolded = true;

    /// <summary>The pin that it last stood at.</summary>
    private Level stoodAt;

    private (Level, Level, int, bool) surroundings;
    private float lean;
    private bool isWalking;

    /// <summary>A life is on its way to this friend.</summary>
    [NotCopied]
    public bool SendingBlocked { get; private set; }

    public bool CanBePressed => IsInteractable() || IconState == AvatarIconState.Heart;

    public bool CanSendLife =>
        !IsPlayer && Facebook.instance is { IsLoggedIn: true } && PlayerProfiles.instance?.CanSendLifeToId(FriendId) == true;

    private bool IsPlayer => FriendId == Player.instance?.Id;

    private bool CanEdit => IsPlayer && MyProfile.Instance?.IsEditable() == true;

    /// <summary>Its own level counts, not the one given.</summary>
    public override Vector3 GetTargetPosition(Level level) => AvatarController.GetAvatarPosition(this, folded: true);

    public override void UpdateLevel() =>
        Level = IsPlayer ? MapController.PlayerPreviousLevel : PlayerProfiles.instance?.GetProgressForId(FriendId) ?? Level.Invalid;

    /// <summary>Goes along the road, pin by pin.</summary>
    public override void RunAnimProgress()
    {
        isWalking = true;
        int way = Level.ToInt() - stoodAt.ToInt();
        if (stoodAt.IsValid() && way is > 0 and <= LongestWay && !PressMotion.IsCalm) Move(HopAlong(stoodAt));
        else base.RunAnimProgress();
        stoodAt = Level;
    }

    /// <summary>Those who share a pin spread out or close up; the player alone looks after their own picture.</summary>
    public void OnClickAvatar()
    {
        if (!IsPlayer || AvatarController.IsGrouped(this))
        {
            if (!PendingAnimation) AvatarController.FoldAnimation(Level, !IsFolded);
        }
        else if (CanEdit) this.Queue(MyProfileAction);
    }

    public bool HasHeartAt(Vector2 worldPoint) => Heart is { SceneObject.Active: true }
        && Vector2.Distance(Heart.Transform.Position.AsVector2(), worldPoint) <= HeartReach;

    public bool IsInteractable() => AvatarController.IsGrouped(this);

    public void StartHover()
    {
        if (IsInteractable()) AvatarController.UnfoldGroup(Level);
    }

    public void EndHover()
    {
        if (!IsFolded) AvatarController.FoldWhenLeft(Level);
    }

    public void BlockSending() => SendingBlocked = true;

    public void OnSendCompletion() => SendingBlocked = false;

    /// <summary>In a stack that is not spread out, the hearts would lie on each other, and on the player's face.</summary>
    public void UpdateIconStateVisibility()
    {
        if (Heart.IsAlive()) Heart.SceneObject.Active = IconState == AvatarIconState.Heart && !(IsFolded && IsInteractable());
    }

    public void UpdateAvatarIconState()
    {
        IconState = CanSendLife ? AvatarIconState.Heart : AvatarIconState.None;
        UpdateIconStateVisibility();
    }

    public void UpdateAvatarImage()
    {
        if (PlayerAvatars.instance?.Get(FriendId) is not { Texture: { Width: > 1, Height: > 1 } } picture) return;
        AvatarImage.Sprite = picture;
        AvatarImage.Transform.LocalScale = new Vector3(PictureSize / picture.Size, 1);
        if (Face.IsAlive()) Face.Active = false;
    }

    public void UpdateEdit()
    {
        if (Edit.IsAlive() && !AvatarController.IsGrouped(this)) Edit.Active = CanEdit;
    }

    protected override void Update()
    {
        if (!Lean.IsAlive()) return;
        if (!PendingAnimation && AvatarController.DescribeSurroundings(Level) is var now && now != surroundings)
        {
            (surroundings, lean) = (now, AvatarController.FindLean(Level));
            // A sign may have come up since they arrived.
            if (IsFolded && Level == stoodAt) UpdatePosition();
        }
        isWalking &= PendingAnimation;
        // Who straightened up to spread out would slip away from under the pointer, and fold again.
        Lean.Degrees = isWalking ? 0 : lean;
    }

    protected override void OnEnable()
    {
        var (pictures, profile) = (PlayerAvatars.instance, MyProfile.Instance);
        pictures?.OnAtlasUpdated += UpdateAvatarImage;
        profile?.OnProfileChanged += OnMyProfileChanged;
        PlayerProfiles.OnLifeSended += OnLifeSended;
        UntilDisabled(() =>
        {
            pictures?.OnAtlasUpdated -= UpdateAvatarImage;
            profile?.OnProfileChanged -= OnMyProfileChanged;
            PlayerProfiles.OnLifeSended -= OnLifeSended;
        });
        UpdateAvatarImage();
    }

    protected override void Start()
    {
        stoodAt = Level;
        if (!IsPlayer && Marker.IsAlive()) Marker.Sprite = FriendMarker;
        UpdateAvatarIconState();
        UpdateEdit();
    }

    private void OnLifeSended(PlayerId friend)
    {
        if (friend == FriendId) UpdateAvatarIconState();
    }

    private void OnMyProfileChanged(string? name, string? avatar)
    {
        if (IsPlayer) UpdateAvatarImage();
    }

    private IEnumerator HopAlong(Level from)
    {
        var goal = Level;
        for (var next = from.Next(); next <= goal; next = next.Next())
        {
            var start = Transform.LocalPosition;
            var end = next == goal ? GetTargetPosition(goal) : AvatarController.GetPinPlace(next) with { Z = start.Z };
            SoundController.Say(Assets.Sounds.MapStep);
            for (float passed = 0; passed < HopSeconds; passed += Time.DeltaTime)
            {
                float part = passed / HopSeconds;
                Transform.LocalPosition = Vector3.Lerp(start, end, part) + new Vector3(0, HopHeight * MathF.Sin(part * MathF.PI), 0);
                yield return null;
            }
            Transform.LocalPosition = end;
        }
    }
}
