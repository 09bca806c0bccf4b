namespace Noxa;

/// <summary>A store whose pages are found by an application's id at the end of one address.</summary>
public sealed class GooglePlayAppStore(IConfig config) : NativeAppStore
{
    private const string PLAY_REVIEW = "&reviewId=0";

    /// <summary>The build says where its page is.</summary>
    public bool IsListed => config.GetString("app_store.details_url") != "";

    public override void RateReview() => Rate();

    public override string GetStorePingAdress() => config.GetString("app_store.url");

    protected override string GetAppUri() => config.GetString("app_store.details_url") + config.GetString("app_store.app_id");

    protected override string GetRateUri() => PLAY_REVIEW;
}
