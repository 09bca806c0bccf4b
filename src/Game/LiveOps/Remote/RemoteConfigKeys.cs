/*
 * Holds the strings by which RemoteConfig asks its wrapper for values; a changed string looks up a
 * different entry.
 */
namespace Noxa.Remote;

public static class RemoteConfigKeys
{
    public const string TEST_PROPERTY = "test_property";
    public const string POSSIBLE_PAYER = "possible_payer";
    public const string APP_RATING_INTERVAL = "app_rating_interval";
    public const string APP_RATING_MULTIPLE = "app_rating_multiple";
    public const string NEW_REVIEW_METHOD = "new_review_method";
}
