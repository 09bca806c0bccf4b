using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>The game's one way to the social network. Here: how it gets ready.</summary>
public sealed partial class Facebook : IFacebook
{
    private const string GraphApiVersion = "v14.0";

    public static IFacebook? instance;

    /// <summary>A host that has a network says here, before the game starts, how to make its library.</summary>
    [PerRun] public static Func<IConfig, IStatePersistence, ISocialSdk?>? MakeSdk;

    private readonly ISocialSdk Sdk;
    private readonly ITime Time;
    private readonly IConfig AppConfig;
    private readonly bool LoginOnInit;
    private bool FacebookInitInProgress;

    /// <summary>Becomes the deadline, in seconds since the program's start, when the wait begins.</summary>
    private float InitTimeoutSeconds;

    public Facebook(
        ISocialSdk? sdk, ITime time, IConfig config, bool loginOnInit, IStatePersistence persistence, IShareLinkPlaces shareLinkPlaces)
    {
        (Sdk, Time, AppConfig, LoginOnInit, ShareLinkPlaces) = (sdk ?? new NoSocialSdk(), time, config, loginOnInit, shareLinkPlaces);
        Host = config.GetString("facebook.opengraph_host");
        InitTimeoutSeconds = config.GetInt("facebook.init_timeout_seconds");
        FacebookPermissions = new FacebookPermissions(persistence);
        ReadSuggestions(config);
        Sdk.GraphApiVersion = GraphApiVersion;
    }

    public event FinishedCallback? OnFBInitialized;

    public bool IsInitialized { get; private set; }

    public IEnumerator Init()
    {
        if (Sdk.IsInitialized) Complete();
        else
        {
            InitTimeoutSeconds += Time.RealtimeSinceStartup;
            FacebookInitInProgress = true;
            if (!Sdk.Init(ForceInitFinish)) FacebookInitInProgress = false;
            while (FacebookInitInProgress && GetInitTime() > 0) yield return null;
            // It may still get ready later, and is used from then on.
            if (FacebookInitInProgress)
            {
                TrackingEvents.instance?.FacebookInitFaild(false, GetInitTime());
                Logger.LogError("FB init time out - moving forward!");
            }
        }
        if (IsLoggedIn && OnLoggedIn is not null) LoggedIn();
    }

    public void ForceInitFinish()
    {
        if (!Sdk.IsInitialized)
        {
            Logger.LogError("Failed to Initialize the Facebook SDK");
            return;
        }
        FacebookInitInProgress = false;
        Complete();
    }

    public float GetInitTime() => InitTimeoutSeconds - Time.RealtimeSinceStartup;

    private void Complete()
    {
        IsInitialized = true;
        Sdk.ActivateApp();
        OnFBInitialized?.Invoke();
        if (!IsLoggedIn && Options.instance?.EverLoggedOutFromFacebook != true) Sdk.RetrieveLoginStatus(OnExpressLogin);
        if (!IsLoggedIn && LoginOnInit) Login(_ => ValidateNextFriends());
    }
}
