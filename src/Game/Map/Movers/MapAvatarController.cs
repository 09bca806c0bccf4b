using System.Collections;
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Puts the player and their friends on the map. Who shares a pin stands in a stack that can be spread out.</summary>
public sealed class MapAvatarController : Component
{
    /// <summary>A pin with more people than this gets no more.</summary>
    private const int MostAtPin = 4;

    /// <summary>Friends are shown in the episodes around the one in view.</summary>
    private const int EpisodesAround = 1;

    private const float UnfoldedDepth = 2;

    private const float FaceRadius = 0.44f, SignRadius = 0.3f, SignWeight = 0.5f, StarsRadius = 0.3f;

    /// <summary>From a pin to the face over it.</summary>
    private static readonly Vector2 FacePlace = new(0, 1.1f);

    private static readonly Vector2 StarsPlace = new(0, 0.6f);

    private static readonly Vector3 SmallOffset = new(0.05f, 0, 0.2f);
    private static readonly Vector3 BigOffset = new(0.5f, 0, 0.2f);

    public Template AvatarTemplate = null!;

    /// <summary>Holds all avatars.</summary>
    public Transform AvatarsRoot = null!;

    /// <summary>None in a build without a social network.</summary>
    public FacebookSendRequest? OnLifeSend;

    public FacebookLifeSended? OnLifeSendSuccess;
    public FlowAction? OnNoInternetAction;

    private readonly MultiQueue<PlayerId> QueueManager = new();
    private readonly Dictionary<PlayerId, MapAvatar> avatars = [];
    private MapController mapController = null!;
    private MapPlayBeacon? beacon;
    private MapAvatar? playerAvatar;
    private Level left = Level.Invalid;
    private bool CanUpdate;
    private int CurrentEpisodeId;

    private Level PlayerLevel => playerAvatar.IsAlive() ? playerAvatar.Level : Level.Invalid;

    /// <summary>
    /// How far people lean aside at a pin, to hide neither its stars nor the beacon, other pins and their signs. Friends make room for the
    /// player, too.
    /// </summary>
    public float FindLean(Level level)
    {
        var (pins, home) = (mapController.LevelPinData, PlayerLevel);
        List<PinSurroundings.Thing> others = [];
        if (beacon.IsAlive())
            others.Add(new((pins.GetPinWorldPos(home) + beacon.GetOffset(pins, home)).AsVector2(), beacon.Size.X / 2, Weight: 2));
        if (level != home)
            others.Add(new(GetPinPlace(home).AsVector2() + PinSurroundings.Turn(FacePlace, FindLean(home)), FaceRadius, Weight: 2));
        if (PlayerProgress.instance?.IsLevelWon(level) == true)
            others.Add(new(pins.GetPinWorldPos(level).AsVector2() + StarsPlace, StarsRadius, Weight: 2));
        foreach (var sign in GetComponentsInChildren<MapHintConfigurator>())
            others.Add(new(Transform.InverseTransformPoint(sign.Body.Position).AsVector2(), SignRadius, SignWeight));
        return PinSurroundings.FindTurn(pins, level, GetPinPlace(level).AsVector2(), FacePlace, FaceRadius, [.. others]);
    }

    /// <summary>Changes whenever <see cref="FindLean"/> may answer otherwise.</summary>
    public (Level Level, Level Player, int Signs, bool IsWon) DescribeSurroundings(Level level) =>
        (level, PlayerLevel, mapController.GetHindSidesCount(), PlayerProgress.instance?.IsLevelWon(level) == true);

    public void SendLife(MapAvatar avatar)
    {
        var actions = GetComponent<ActionHandler>()!;
        if (OnNoInternetAction is not null && Reachability.instance?.InternetReachable != true)
        {
            actions.RunAction(OnNoInternetAction);
            return;
        }
        if (OnLifeSend is null || avatar.SendingBlocked) return;
        avatar.BlockSending();
        var request = DataAsset.Copy(OnLifeSend);
        request.FriendIds = [avatar.FriendId];
        if (OnLifeSendSuccess is not null)
        {
            var success = DataAsset.Copy(OnLifeSendSuccess);
            success.PlayerId = avatar.FriendId;
            request.OnSuccess = success;
        }
        request.OnEnd = _ => avatar.OnSendCompletion();
        actions.RunAction(request);
    }

    /// <summary>Where people stand at a level's pin.</summary>
    public Vector3 GetPinPlace(Level level) => mapController.LevelPinData.GetPinWorldPos(level) + mapController.GetHintSideOffset(level);

    public MapAvatar AddWorldAvatar(Transform anchor, Level level, PlayerId friendId)
    {
        var made = AvatarTemplate.Make();
        made.Name = "Avatar" + friendId;
        QueueManager.Set(level.ToInt(), friendId, asFirst: false);
        var avatar = made.GetComponent<MapAvatar>()!;
        (avatar.AvatarController, avatar.FriendId, avatar.Level) = (this, friendId, level);
        avatars[friendId] = avatar;
        made.Transform.SetParent(anchor, keepWorldPlace: false);
        avatar.UpdatePosition();
        return avatar;
    }

    /// <summary>Later ones of a stack stand further to the right and further back.</summary>
    public Vector3 GetAvatarPosition(MapAvatar avatar, bool folded)
    {
        var place = GetPinPlace(avatar.Level)
            + (folded ? SmallOffset : BigOffset) * new Vector3(QueueManager.GetPosition(avatar.FriendId)) { Y = 1 };
        return folded ? place : place with { Z = place.Z - UnfoldedDepth };
    }

    public bool IsGrouped(MapAvatar avatar)
    {
        int count = 0;
        foreach (var other in avatars.Values)
            if (other.Level == avatar.Level) count++;
        return count > 1;
    }

    public void FoldGroup(Level level) => FoldAnimation(level, fold: true);

    public void UnfoldGroup(Level level) => FoldAnimation(level, fold: false);

    /// <summary>Spread out, they may slip away from under the pointer. They close up once it is nowhere near them.</summary>
    public void FoldWhenLeft(Level level)
    {
        if (left.IsValid() && left != level) FoldGroup(left);
        left = level;
    }

    public void FoldAnimation(Level level, bool fold)
    {
        foreach (var avatar in avatars.Values)
            if (avatar.Level == level) Fold(avatar, fold);
    }

    public void FoldAllAvatarsGroup()
    {
        foreach (var avatar in avatars.Values)
            if (!avatar.IsFolded && IsGrouped(avatar)) Fold(avatar, folded: true);
    }

    /// <summary>The player has come to another level, and stands before all others there.</summary>
    public void UpdatePlayerAvatar()
    {
        if (PlayerProgress.instance is null || !playerAvatar.IsAlive()) return;
        playerAvatar.Level = MapController.PlayerPreviousLevel;
        if (Player.instance is { } player) QueueManager.Set(playerAvatar.Level.ToInt(), player.Id, asFirst: true);
        ShowHearts();
    }

    protected override void OnEnable()
    {
        MapController.OnMapClicked += OnMapClicked;
        PlayerProfiles.OnUpdated += OnProfilesUpdated;
    }

    protected override void OnDisable()
    {
        MapController.OnMapClicked -= OnMapClicked;
        PlayerProfiles.OnUpdated -= OnProfilesUpdated;
    }

    protected override void Start()
    {
        mapController = GetComponent<MapController>()!;
        beacon = GetComponentInChildren<MapPlayBeacon>();
        StartRoutine(AddPlayer());
    }

    protected override void Update()
    {
        if (left.IsValid() && !IsPointerAt(left))
        {
            FoldGroup(left);
            left = Level.Invalid;
        }
        if (!CanUpdate) return;
        if (Player.instance!.Id != playerAvatar!.FriendId) ChangePlayer();
        if (CurrentEpisodeId == MapState.CurrentEpisodeId) return;
        CurrentEpisodeId = MapState.CurrentEpisodeId;
        ShowFriends(PlayerProfiles.instance!, PlayerProgress.instance!.LastLevel);
    }

    /// <summary>Friends come with a login and leave with a logout, also while the map is open.</summary>
    private void OnProfilesUpdated() => CurrentEpisodeId = 0;

    private void OnMapClicked(Transform? hit)
    {
        if (hit?.GetComponent<MapAvatar>() is null) FoldAllAvatarsGroup();
    }

    private bool IsPointerAt(Level level)
    {
        float reach = FacePlace.Y + FaceRadius + MostAtPin * BigOffset.X;
        var pointer = mapController.MapCamera.ScreenToWorld(Input.mousePosition).AsVector2();
        return Vector2.Distance(pointer, GetPinPlace(level).AsVector2()) < reach;
    }

    private static void Fold(MapAvatar avatar, bool folded)
    {
        avatar.IsFolded = folded;
        avatar.UpdateIconStateVisibility();
        avatar.MoveToSpot(avatar.AvatarController.GetAvatarPosition(avatar, folded));
    }

    private IEnumerator AddPlayer()
    {
        while (Player.instance is null || PlayerProgress.instance is null || PlayerProfiles.instance is null) yield return null;
        playerAvatar = AddWorldAvatar(AvatarsRoot, MapController.PlayerPreviousLevel, Player.instance.Id);
        yield return null;
        playerAvatar.UpdatePosition();
        CanUpdate = true;
    }

    /// <summary>Signing in or out brings another account, which may have stood there as a friend until now.</summary>
    private void ChangePlayer()
    {
        var id = Player.instance!.Id;
        Remove(playerAvatar!);
        if (avatars.TryGetValue(id, out var friend)) Remove(friend);
        playerAvatar = AddWorldAvatar(AvatarsRoot, MapController.PlayerPreviousLevel, id);
        UpdatePlayerAvatar();
        foreach (var avatar in avatars.Values) avatar.UpdatePosition();
        CurrentEpisodeId = 0;
    }

    private void Remove(MapAvatar avatar)
    {
        avatars.Remove(avatar.FriendId);
        QueueManager.Remove(avatar.FriendId);
        avatar.SceneObject.Destroy();
    }

    private void ShowFriends(IPlayerProfiles profiles, Level last)
    {
        foreach (var (id, avatar) in avatars)
        {
            if (avatar == playerAvatar || profiles.GetProgressForId(id) == avatar.Level) continue;
            Remove(avatar);
        }
        foreach (var id in profiles.AllProfiles)
        {
            if (id == Player.instance?.Id) continue;
            var level = profiles.GetProgressForId(id);
            bool isNear = Math.Abs(level.EpisodeId - CurrentEpisodeId) <= EpisodesAround;
            if (!avatars.TryGetValue(id, out var avatar) && isNear && level <= last && QueueManager.GetLength(level.ToInt()) <= MostAtPin)
                avatar = AddWorldAvatar(AvatarsRoot, level, id);
            if (!avatar.IsAlive()) continue;
            avatar.SceneObject.Active = isNear;
            avatar.UpdateAvatarIconState();
        }
        ShowHearts();
    }

    /// <summary>Those of a stack depend on who else stands there.</summary>
    private void ShowHearts()
    {
        foreach (var avatar in avatars.Values) avatar.UpdateIconStateVisibility();
    }
}
