/*
 * Fills the two atlases in the background. The constructor hosts AskForInGameAvatars, which first
 * shows what the disk kept, then asks the server for its list until it succeeds, and ends in
 * DownloadAvatars. UpdateAvatars separately starts LoadFriendsAvatars for people's own pictures.
 * Both loaders wait for IsReady, fetch through Download, and put a picture into AvatarCache before
 * handing it to an atlas. Their completion flags are shared: a loader that saves the cache lets it
 * drop the pictures held in memory only if the other loader has already completed.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>Pictures come one at a time, beside the game. One that fails is missing, and nothing else.</summary>
public sealed partial class PlayerAvatars
{
    /// <summary>
    /// ExternalAtlas is updated after each 41 handled pictures, so that the first friends need not
    /// wait for the last; failed downloads count too.
    /// </summary>
    private const int PicturesPerUpdate = 41;

    /// <summary>Of a picture that is shown alone.</summary>
    private const int LargeSize = 256;

    /// <summary>A server that never answers must not keep the pictures behind its own waiting.</summary>
    private const int TimeoutSeconds = 20;

    /// <summary>After a refusal.</summary>
    private const float SecondsToNextTry = 60;

    /// <summary>
    /// ExternalAvatarsDownloadCompleted stays true after the first load of friends, even while a
    /// later one runs.
    /// </summary>
    private bool canFetch, hasError, poolingExternal, ExternalAvatarsDownloadCompleted;

    public bool InGameAvatarsDownloadCompleted { get; private set; }

    public bool AllAvatarsDownloadCompleted => InGameAvatarsDownloadCompleted && ExternalAvatarsDownloadCompleted;

    /// <summary>
    /// Polled once a frame. In a browser the question also waits for the map to be idle.
    /// </summary>
    private bool CanAsk => canFetch && Session.IsLoggedIn && Reachability.InternetReachable && (!Platform.IsWeb || IsMapAtRest);

    /// <summary>
    /// A map that doesn't exist yet counts as not at rest.
    /// </summary>
    private static bool IsMapAtRest => MapController.Instance is { IsBusy: false };

    public void AllowFetch() => canFetch = true;

    public bool HasError() => hasError;

    public void UpdateAvatars(IPlayerProfiles profiles)
    {
        // One load at a time: a call during a running load is dropped, and its profiles are not
        // looked at.
        if (poolingExternal) return;
        poolingExternal = true;
        RoutineHost.HostRoutine(LoadFriendsAvatars(profiles));
    }

    public IEnumerator DownloadAsyncSprite(PlayerId id, int resolution, Action<Sprite> callback) =>
        DownloadAsyncSprite(GetFallbackFBAvatarUrl(id, resolution) ?? PlayerProfiles.GetAvatarUrl(id), callback);

    public IEnumerator DownloadAsyncSprite(string? url, Action<Sprite> callback)
    {
        // An empty address ends the routine without calling back. The picture bypasses
        // AvatarCache, so it may be larger than the kept ones.
        if (!string.IsNullOrEmpty(url))
            yield return Download(url, null, picture => callback(new Sprite(picture.ToRoundTexture())), LargeSize);
    }

    private IEnumerator AskForInGameAvatars()
    {
        // Comes before any waiting, because without a network the loop below may never end.
        yield return ShowKeptAvatars();
        do
        {
            // Skipped on the first pass, as hasError is still false then.
            if (hasError) yield return Wait.Seconds(SecondsToNextTry);
            while (!CanAsk) yield return null;
            // Stays null until the callback runs, which is how the loop below knows that the
            // answer is still due.
            Result? answer = null;
            Session.Avatars((_, result) => answer = result);
            while (answer is null) yield return null;
            hasError = answer != Result.Finished;
        }
        while (hasError);
        yield return DownloadAvatars();
    }

    /// <summary>
    /// What an earlier run has fetched needs neither network nor login. One picture a frame, so that the start stays smooth.
    /// </summary>
    private IEnumerator ShowKeptAvatars()
    {
        foreach (var id in PlayerProfiles.AllProfiles.ToArray())
        {
            // The game's own pictures are left out here, since they go into InGameAtlas below.
            if (PlayerProfiles.GetAvatarUrl(id) is not { Length: > 0 } url || InGameAvatarsUrlToCrc.ContainsKey(url)) continue;
            ExternalAtlas.Add(url, AvatarCache.Get(url));
            yield return null;
        }
        ExternalAtlas.Update();
        foreach (string url in InGameAvatarsUrlToCrc.Keys.Take(InGameAtlas.Room).ToArray())
        {
            InGameAtlas.Add(url, AvatarCache.Get(url));
            yield return null;
        }
        InGameAtlas.Update();
    }

    private IEnumerator DownloadAvatars()
    {
        while (!IsReady()) yield return null;
        // Copied because AddDefault may change the list while a download is awaited.
        foreach (var (url, crc) in InGameAvatarsUrlToCrc.Take(InGameAtlas.Room).ToArray())
        {
            // IsValid accepts an empty checksum, so that case is tested first: such a picture is
            // fetched again in each run. The last test catches an entry whose file is gone.
            if (crc == "" || !AvatarCache.IsValid(url, crc) || AvatarCache.Get(url) is null)
                yield return Download(url, null, picture => AvatarCache.Add(url, crc, picture));
            // After a failed download an older cached picture, if there is one, is still used;
            // otherwise Get gives null and the atlas ignores it.
            InGameAtlas.Add(url, AvatarCache.Get(url));
        }
        // Set before the atlas update, so that a handler called by it already sees the download as
        // complete.
        InGameAvatarsDownloadCompleted = true;
        InGameAtlas.Update();
        AvatarCache.Save(clearTextures: ExternalAvatarsDownloadCompleted);
    }

    private IEnumerator LoadFriendsAvatars(IPlayerProfiles profiles)
    {
        while (!IsReady()) yield return null;
        int handled = 0;
        // A copy: friends come and go while this waits for pictures.
        foreach (var id in profiles.AllProfiles.Take(ExternalAtlas.Room).ToArray())
        {
            string? fallback = GetFallbackFBAvatarUrl(id, ExternalSize);
            string? url = profiles.GetAvatarUrl(id) is { Length: > 0 } own ? own : fallback;
            // Whoever is already in the atlas is skipped, which makes repeated calls of
            // UpdateAvatars cheap.
            if (url is null || InGameAvatarsUrlToCrc.ContainsKey(url) || ExternalAtlas.Get(url) is not null) continue;
            // The picture is cached under url even if the fallback delivered it, so that later
            // lookups by the profile's address find it.
            if (AvatarCache.Get(url) is null)
                yield return Download(url, fallback, picture => AvatarCache.Add(url, "", picture), ExternalSize);
            ExternalAtlas.Add(url, AvatarCache.Get(url));
            if (++handled % PicturesPerUpdate == 0) ExternalAtlas.Update();
        }
        (poolingExternal, ExternalAvatarsDownloadCompleted) = (false, true);
        ExternalAtlas.Update();
        if (handled > 0) AvatarCache.Save(clearTextures: InGameAvatarsDownloadCompleted);
    }

    /// <summary>
    /// Tries url, then a differing fallback, once each. It calls onSuccess at most once; a file
    /// that can't be decoded counts as a failure, like a lost connection.
    /// </summary>
    private IEnumerator Download(
        string url, string? fallback, Action<Picture> onSuccess, int shownSide = PlayerAvatarsCache.ShownSide)
    {
        string? error = null;
        foreach (string address in fallback is null || fallback == url ? [url] : (string[])[url, fallback])
        {
            using var request = new WebRequest(address) { TimeoutSeconds = TimeoutSeconds, Convert = Read };
            yield return request.SendExtension();
            if (request.Content<Picture>() is { } picture)
            {
                onSuccess(picture);
                yield break;
            }
            error = request.Error;
            // The address is stripped so that an access token reaches neither the tracking nor the
            // log.
            Tracking.AvatarDownloadFailed(PlayerAvatarsCache.StripURL(address));
        }
        Logger.LogError($"Download failed for URL {PlayerAvatarsCache.StripURL(url)}, error: {error}");

        Picture? Read(byte[] file) => PlayerAvatarsCache.Decode(file, shownSide);
    }
}
