/*
 * Builds the surroundings that the Facebook service needs, from texts and options to cookies and a
 * config with fixed limits, and then the service itself. The order matters at the end: MakeNetwork
 * reads Config.instance, so the config must be set before it. Derived tests steer the service
 * through Sdk and share Store with it.
 */
namespace Noxa.Tests.Social;

/// <summary>The real service over a scripted library, in a running flow.</summary>
public abstract class NetworkRun : ActionRun
{
    private const string Settings = """
        {"facebook":{"opengraph_host":"https://game.example/","init_timeout_seconds":15,"life_object_id":"","related_events":["161"],
         "graph_url":"","client_token":"","benefits":{"level":8,"reward":20},"places":{"invite":"https://game.example/?by="},
         "like":{"enabled":1,"suggest_interval":60,"suggest_minlevel":5,"suggest_maxlevel":9},
         "fanpage":{"url":"","suggest":{"interval":60,"minlevel":7,"nolives":1}}}}
        """;

    protected NetworkRun()
    {
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Language.instance = new Language(new PlayerPrefsWrapper());
        Texts.instance = new Texts();
        Options.instance = new Options(new PlayerPrefsWrapper());
        CookieManager.instance = new CookieManager(new CookiePlayerPrefsStorage(Store, new TimeProvider()));
        Config.instance = new Config(Settings);
        Facebook.instance = Network = MakeNetwork();
    }

    private protected ScriptedSdk Sdk { get; } = new();

    protected InMemoryStatePersistence Store { get; } = new();

    protected Facebook Network { get; }

    /// <summary>
    /// Each call gives a new service over the same library and store, which lets a test play the
    /// next start of the game.
    /// </summary>
    protected Facebook MakeNetwork() => new(Sdk, new TimeProvider(), Config.instance!, false, Store, new ShareLinkPlaces(Config.instance!));
}
