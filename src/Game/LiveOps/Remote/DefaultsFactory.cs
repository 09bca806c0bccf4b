namespace Noxa.Remote;

public static class DefaultsFactory
{
    /// <summary>What holds as long as nobody says otherwise, in the order in which it is listed.</summary>
    public static IReadOnlyDictionary<string, object> Defaults { get; } = new OrderedDictionary<string, object>
    {
        [RemoteConfigKeys.TEST_PROPERTY] = "default value",
        [RemoteConfigKeys.POSSIBLE_PAYER] = false,
        [RemoteConfigKeys.APP_RATING_INTERVAL] = -1L,
        [RemoteConfigKeys.APP_RATING_MULTIPLE] = false,
        [RemoteConfigKeys.NEW_REVIEW_METHOD] = false,
    };
}
