/*
 * Gives remote switches names and types by passing reads and life-cycle calls on to the wrapper it
 * was built with. Nothing is cached here, so a property shows whatever the wrapper holds at that
 * moment.
 */
namespace Noxa.Remote;

public sealed class RemoteConfig(IRemoteConfigWrapper wrapper) : IRemoteConfig
{
    public static IRemoteConfig? instance;

    private readonly IRemoteConfigWrapper Wrapper = wrapper;

    public string? TestProperty => Wrapper.GetString(RemoteConfigKeys.TEST_PROPERTY);

    public bool PossiblePayer => Wrapper.GetBool(RemoteConfigKeys.POSSIBLE_PAYER);

    public int AppRatingInterval => (int)Wrapper.GetLong(RemoteConfigKeys.APP_RATING_INTERVAL);

    public bool AppRatingMultiple => Wrapper.GetBool(RemoteConfigKeys.APP_RATING_MULTIPLE);

    public bool NewReviewMethod => Wrapper.GetBool(RemoteConfigKeys.NEW_REVIEW_METHOD);

    public void Initialize() => Wrapper.Initialize();

    public void SetDefaults() => Wrapper.SetDefaults();

    public void Fetch() => Wrapper.Fetch();

    public void Activate() => Wrapper.Activate();

    /// <summary>
    /// The keys come from the defaults, so a key without a default is left out, and one without a
    /// value is written as null.
    /// </summary>
    public string Dump()
    {
        var document = JsonNode.NewObject();
        foreach (string key in DefaultsFactory.Defaults.Keys)
            document[key] = Wrapper.GetString(key) is { } value ? value : JsonNode.Null;
        return document.ToString();
    }
}
