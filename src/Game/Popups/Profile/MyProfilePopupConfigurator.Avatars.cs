/*
 * Holds the list of pictures, the page for choosing one and the portrait on the main page.
 * HandleAvatars must run before the rest, since it builds the urls and their widgets in the same
 * order, so that one index serves both. A pick on the page moves only the temporary index, and
 * GoBackToMain copies it when asked to save. The arrows of the main page move the current index at
 * once, and LoadAvatar redraws the portrait from it.
 */
using Noxa.Design;

namespace Noxa;

/// <summary>The pictures to choose from: the game's own, and before them that of the social network.</summary>
public sealed partial class MyProfilePopupConfigurator
{
    public const int AvatarsInRow = 3;

    private const int MAIN_RESOLUTION = 128;

    public Image Avatar = null!;
    public Transform AvatarsList = null!;
    public ScrollArea AvatarsScrollRect = null!;
    public Template AvatarTemplate = null!;

    private readonly Random RandomPick = new(DateTime.UtcNow.Millisecond);

    private IPlayerAvatars? _avatars;
    private string[] _allAvatarsUrls = [];
    private AvatarUI[] _avatarsInList = [];

    /// <summary>The one that would be saved, and the one that is ticked among all.</summary>
    private int _currentSelectedAvatarIndex, _tempSelectedAvatarIndex;

    private string? _facebookUrl;

    /// <summary>It was fetched for this popup alone, and goes with it.</summary>
    private Sprite? facebookPicture;

    /// <summary>
    /// Whatever Avatar showed before the first LoadAvatar, kept to stand in while a picture is
    /// still missing.
    /// </summary>
    private Sprite? noPicture;

    public void ShowAvatarsList()
    {
        // Starts again from the current picture, so a pick that was left unsaved is forgotten.
        _tempSelectedAvatarIndex = _currentSelectedAvatarIndex;
        FrameSwitcher.Show(AvatarFrame);
        RefreshCurrentPick(autoScroll: true);
    }

    public void GoBackToMain(bool saveAvatar)
    {
        if (saveAvatar) _currentSelectedAvatarIndex = _tempSelectedAvatarIndex;
        ShowMain();
    }

    public void PickRandom() => PickAvatar(RandomPick.Next(0, _allAvatarsUrls.Length), autoScroll: true);

    public void NextId() => Step(1);

    /// <summary>
    /// Goes back by going almost all the way round, which keeps the remainder from turning
    /// negative: with 5 pictures, index 0 leads to (0 + 4) % 5 = 4.
    /// </summary>
    public void PreviousId() => Step(_allAvatarsUrls.Length - 1);

    public void LoadAvatar()
    {
        string url = _allAvatarsUrls[_currentSelectedAvatarIndex];
        Avatar.Sprite = (url == _facebookUrl ? facebookPicture : _avatars!.Get(url)) ?? noPicture;
        // The network's url is put first in the list, so its widget is at index 0 whenever this
        // picture exists.
        if (facebookPicture is not null) _avatarsInList[0].AvatarImage!.Sprite = facebookPicture;
    }

    protected override void OnDestroy() => facebookPicture?.Texture.Dispose();

    private void HandleAvatars(IPlayerAvatars avatars)
    {
        (_avatars, noPicture) = (avatars, Avatar.Sprite);
        if (Facebook.instance?.IsLoggedIn == true
            && PlayerProfiles.instance!.GetFacebookIdForId(Player.instance!.Id) is { IsValid: true } id)
            _facebookUrl = avatars.GetFBAvatarUrl(id, MAIN_RESOLUTION);
        _allAvatarsUrls = _facebookUrl is null ? [.. avatars.AllInGameAvatars.Keys] : [_facebookUrl, .. avatars.AllInGameAvatars.Keys];
        // IndexOf gives -1 for a saved picture that isn't in the list; then the network's picture
        // at 0 is taken, or a random one if there is none.
        _currentSelectedAvatarIndex = Array.IndexOf(_allAvatarsUrls, Profile.GetAvatar()) is >= 0 and var own ? own
            : _facebookUrl is null ? RandomPick.Next(0, _allAvatarsUrls.Length) : 0;
        _avatarsInList = [.. _allAvatarsUrls.Select(AddChoice)];
        avatars.OnAtlasUpdated += LoadAvatar;
        UntilDestroyed(() => avatars.OnAtlasUpdated -= LoadAvatar);
        // Comes after the widgets are made, because TakeFacebookPicture ends in LoadAvatar, which
        // writes to the first of them.
        if (_facebookUrl is not null) StartRoutine(avatars.DownloadAsyncSprite(_facebookUrl, TakeFacebookPicture));
    }

    private AvatarUI AddChoice(string url, int index)
    {
        var choice = AvatarTemplate.Instantiate<AvatarUI>(AvatarsList)
            .Named(url == _facebookUrl ? "Own" : Path.GetFileNameWithoutExtension(url));
        choice.SetUrl(url);
        // The network's picture lies in no atlas, so its widget must not follow those.
        choice.Enabled = url != _facebookUrl;
        choice.GetComponent<Button>()!.OnClick += () => PickAvatar(index, autoScroll: false);
        return choice;
    }

    private void TakeFacebookPicture(Sprite picture)
    {
        facebookPicture = picture;
        LoadAvatar();
    }

    private string GetSelectedAvatar() =>
        _allAvatarsUrls[_currentSelectedAvatarIndex] is var url && url == _facebookUrl ? MyProfile.FBAvatarName : url;

    private void Step(int ahead)
    {
        _currentSelectedAvatarIndex = (_currentSelectedAvatarIndex + ahead) % _allAvatarsUrls.Length;
        LoadAvatar();
    }

    private void PickAvatar(int index, bool autoScroll)
    {
        _tempSelectedAvatarIndex = index;
        // CompleteNameInput also picks, from the name page, where the widgets aren't shown.
        if (FrameSwitcher.Current == AvatarFrame) _avatarsInList[index].FocusAnim();
        RefreshCurrentPick(autoScroll);
    }

    private void RefreshCurrentPick(bool autoScroll)
    {
        foreach (var (i, choice) in _avatarsInList.Index()) choice.SetTick(i == _tempSelectedAvatarIndex);
        // Ten pictures in rows of 3 give lastRow 9 / 3 = 3; index 4 is in row 1 and scrolls to 1 -
        // 1/3, where 1 is the top. A single row would divide by zero, so it stays at 1.
        int row = _tempSelectedAvatarIndex / AvatarsInRow, lastRow = (_avatarsInList.Length - 1) / AvatarsInRow;
        if (autoScroll) AvatarsScrollRect.VerticalNormalizedPosition = lastRow > 0 ? 1 - (float)row / lastRow : 1;
    }
}
