using System.Collections;

namespace Noxa.StateFlow;

/// <summary>
/// Leads from the start screen into the game: newcomers straight into the first level, all others to the map. A server that knows the
/// player is asked first how far they have come, but never waited for longer than a few seconds.
/// </summary>
public sealed class MobileStart : LoadingAction
{
    private const float LongestWaitSeconds = 10;

    /// <summary>Shown in place of the usual loading scene on the way into the first level.</summary>
    public SceneReference InGameLoadingScene;

    public FullSceneSwitch? ShowMap;
    public FullSceneSwitch? StartGameLevel;

    private bool CanClose;
    private float TimePassed;

    private static bool ShouldStartFirstLevel => PlayerProgress.instance?.ShouldStartFirstLevel() == true;

    public override void Start()
    {
        if (ShouldStartFirstLevel && InGameLoadingScene.IsValid()) LoadingScene = InGameLoadingScene;
        base.Start();
    }

    public override void Update()
    {
        TimePassed += Time.DeltaTime;
        if (TimePassed >= LongestWaitSeconds) Proceed();
    }

    protected override IEnumerator LoadAsync()
    {
        if (Session.instance is not { } session || Reachability.instance is not { InternetReachable: true }
            || Options.instance is not { EverLoggedToFacebook: true })
        {
            Proceed();
        }
        else
        {
            while (session.PendingLogin && !CanClose) yield return null;
            session.CurrentLevel(SystemFingerprint.instance?.GeneratedLocalId, immediately: true, (_, _) => Proceed());
        }
        while (!CanClose) yield return null;
    }

    private void Proceed()
    {
        if (CanClose) return;
        if (ShouldStartFirstLevel && Game.instance is { } game)
        {
            game.CurrentLevel = Level.Min;
            game.LastLevel = PlayerProgress.instance!.LastLevel;
            game.Start(result => Queue(result == GameStartResult.Started ? StartGameLevel : ShowMap));
        }
        else
        {
            Queue(ShowMap);
        }
        CanClose = true;
    }

    /// <summary>The loading scene stands already; the switch only takes it away.</summary>
    private void Queue(FullSceneSwitch? template)
    {
        if (template is null) return;
        var next = Copy(template);
        next.ShouldLoadLoadingScene = false;
        Flow.QueueAction(next);
    }
}
