namespace Noxa;

/// <summary>The names by which the server knows the places.</summary>
public static class AdPlaces
{
    public const string NO_LIVES = "noLives";
    public const string END_SWIPE_1 = "endSwipe1";
    public const string END_SWIPE_2 = "endSwipe2";
    public const string END_SWIPE_3 = "endSwipe3";
    public const string END_SWIPE_4 = "endSwipe4";
    public const string REWARD_FOR_AD = "rewardForAd";
    public const string SPECIAL_BOOSTERS = "specialBoosters";
    public const string RESTORE_BM = "restoreBM";
    public const string AFTER_GAME = "afterGame";
    public const string LEVEL_WIN = "levelWin";
    public const string LEVEL_WIN_REWARDED = "levelWinRewarded";
    public const string FLYING_BM = "flyingBM";
    public const string AMULET_REWARD = "amuletReward";

    /// <summary>Each of the first three offers of extra moves has a place of its own; all later ones share the fourth.</summary>
    public static string GetPlaceForEndSwipe(int number) => number switch
    {
        1 => END_SWIPE_1,
        2 => END_SWIPE_2,
        3 => END_SWIPE_3,
        _ => END_SWIPE_4,
    };

    public static bool IsEndSwipe(string? name) => name is END_SWIPE_1 or END_SWIPE_2 or END_SWIPE_3 or END_SWIPE_4;
}

public static class AdRequirements
{
    /// <summary>Up to here the map offers no reward for an ad.</summary>
    public static readonly Level REWARD_FOR_AD_MIN_LEVEL = new(3);
}
