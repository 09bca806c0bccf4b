using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The player's name and picture lie among the friends' profiles, and change there only when the server has agreed.</summary>
public sealed class MyProfile : IMyProfile
{
    /// <summary>Stands for the picture that the player has on the social network.</summary>
    public const string FBAvatarName = "fb";

    private const long Accepted = 200, Refused = 418;

    private readonly IPlayerProfiles _profiles;
    private readonly IPlayer _player;
    private readonly IApi _session;
    private readonly IPlayerAvatars _avatars;
    private readonly IOrvioTeamManager _orvioTeam;
    private readonly IReachability _reachability;

    /// <summary>Outlasts a logout, which may take the profile along.</summary>
    private (PlayerId Player, string Name) _cachedName;

    /// <summary>What was asked for last. An answer to anything older, which may come later, doesn't take it back.</summary>
    private string? _wantedName, _wantedAvatar;

    public MyProfile(
        IFacebook facebook, IPlayer player, IPlayerProfiles profiles, IPlayerAvatars avatars, IApi session, IOrvioTeamManager orvioTeam,
        IReachability reachability)
    {
        (_player, _profiles, _avatars, _session, _orvioTeam, _reachability) = (player, profiles, avatars, session, orvioTeam, reachability);
        PlayerProfiles.OnUpdated += CacheName;
        facebook.OnLoggedOut += TakeAnyAvatar;
        facebook.OnLoggedIn += () =>
        {
            // The network brings a name and a picture.
            if (facebook.IsLoggedIn) Flow.instance?.RemoveActionsOfType(typeof(ShowMyProfilePopup));
        };
    }

    public event MyProfileChangeCallback? OnProfileChanged;

    public static IMyProfile? Instance { get; set; }

    public string? GetName() => _profiles.GetNameForId(_player.Id);

    public string? GetAvatar() => _profiles.GetAvatarUrl(_player.Id);

    public AvatarType GetAvatarType() => _profiles.GetAvatarType(_player.Id);

    public bool IsSetup() => !string.IsNullOrEmpty(GetAvatar()) && !string.IsNullOrEmpty(GetName());

    public bool IsEditable() => !Platform.IsWeb && _orvioTeam.IsEnabled && _orvioTeam.IsUnlocked() && _reachability.InternetReachable
        && _avatars.IsReady() && !_avatars.HasError();

    public void SetProfile(string? name, string? avatar, Action<MyProfileResult>? onResult)
    {
        if (string.IsNullOrEmpty(name) && string.IsNullOrEmpty(avatar)) return;
        if (!string.IsNullOrEmpty(name)) _wantedName = name;
        if (!string.IsNullOrEmpty(avatar)) _wantedAvatar = avatar;
        _session.Profile(name, avatar?[(avatar.LastIndexOf('/') + 1)..], (_, _, code, _) =>
        {
            if (code == Accepted) Keep(name == _wantedName ? name : null, avatar == _wantedAvatar ? avatar : null);
            onResult?.Invoke(code switch
            {
                Accepted => MyProfileResult.Success,
                Refused => MyProfileResult.NameRejected,
                _ => MyProfileResult.ServerFailure,
            });
            OnProfileChanged?.Invoke(GetName(), GetAvatar());
        });
    }

    public void DebugResetProfile()
    {
        _profiles.UpdateName(_player.Id, "");
        _profiles.UpdateAvatar(_player.Id, "");
        _session.DebugResetProfile(null);
        OnProfileChanged?.Invoke("", "");
    }

    private void Keep(string? name, string? avatar)
    {
        if (!string.IsNullOrEmpty(name)) _profiles.UpdateName(_player.Id, name);
        if (!string.IsNullOrEmpty(avatar)) _profiles.UpdateAvatar(_player.Id, avatar);
        _orvioTeam.PlayerProfileChanged();
    }

    private void CacheName()
    {
        if (GetName() is { Length: > 0 } name) _cachedName = (_player.Id, name);
    }

    /// <summary>The network's picture has gone with the login. One of the game's own stays.</summary>
    private void TakeAnyAvatar()
    {
        var all = _avatars.AllInGameAvatars;
        if (all.Count == 0 || (!string.IsNullOrEmpty(GetAvatar()) && GetAvatarType() == AvatarType.CUSTOM)) return;
        string avatar = all.Keys.ElementAt(new Random(DateTime.Now.Second).Next(0, all.Count));
        SetProfile(GetName() is { Length: > 0 } name ? name : _cachedName.Player == _player.Id ? _cachedName.Name : null, avatar, null);
    }
}
