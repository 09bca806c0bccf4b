namespace Noxa;

/// <summary>Only a first win is followed by an ad. Where both kinds are to be had, they take turns.</summary>
public sealed class LevelWinAdLogic(IAds ads, IPlayerProgressState progress, IReachability reachability, ISession session)
    : ILevelWinAdLogic
{
    public static ILevelWinAdLogic? instance;

    private static readonly string[] Places = [AdPlaces.LEVEL_WIN, AdPlaces.LEVEL_WIN_REWARDED];

    private int LevelWins;
    private bool CanWatchAd;
    private LevelEndReason Reason;
    private string? CurrentAdPlace;

    /// <summary>The reward is paid by the server, together with this win and no other.</summary>
    private bool CanBeRewarded => reachability.InternetReachable && session.IsLoggedIn && !progress.HasPendingWins();

    public void LevelStart(Level level)
    {
        CanWatchAd = !progress.IsLevelWon(level);
        string[] loading = CanWatchAd ? Array.FindAll(Places, ads.PreloadAd) : [];
        foreach (string place in loading) Logger.LogWarning("Preloading " + place);
        string? turn = loading.Length > 0 ? loading[LevelWins % loading.Length] : null;
        bool canShow = turn is not null && ads.GetAdDisplayer(turn, ignoreMaxOffers: false, ignoreMaxStarts: false) is not null;
        CurrentAdPlace = canShow ? turn : null;
    }

    public void LevelEnd(LevelEndReason reason)
    {
        Reason = reason;
        if (reason != LevelEndReason.Success || !CanWatchAd) return;
        LevelWins++;
        foreach (string place in Places) ads.Countdown(place);
        if (CurrentAdPlace == AdPlaces.LEVEL_WIN_REWARDED && !CanBeRewarded) CurrentAdPlace = null;
    }

    public string? GetAdPlace() => Reason == LevelEndReason.Success ? CurrentAdPlace : null;
}
