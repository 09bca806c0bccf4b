namespace Noxa.StateFlow;

/// <summary>Connects the player's account with the social network.</summary>
public sealed class FacebookConnect : ConnectAction
{
    /// <summary>Builds the screen anew when it is the one that is shown, so that it knows the friends.</summary>
    public FullSceneSwitch? OnSuccessSceneReload;

    protected override bool IsLoggedIn => Facebook.instance!.IsLoggedIn;

    protected override void LogIn(Action<string?> done) => Facebook.instance!.Login(result => done(result switch
    {
        FacebookResult.Success => null,
        FacebookResult.Cancelled => ErrorConst.FB_LOGIN_CANCELLED,
        _ => ErrorConst.FB_LOGIN_FAILED,
    }));

    protected override void FinishConnecting(bool success)
    {
        bool reloads = success && OnSuccessSceneReload?.TargetScene.SceneName == World.Current.Scenes.Active.Name;
        var announcement = OnSuccess;
        if (reloads) OnSuccess = null;
        base.FinishConnecting(success);
        if (!reloads) return;
        var reload = Copy(OnSuccessSceneReload!);
        (reload.ForceSwitchToLoading, reload.CanTriggerStateReset) = (true, false);
        Flow.OnActionEnded += Announce;
        Flow.QueueAction(reload);

        // The screen brings gifts and news along; first the player hears that it has worked.
        void Announce(IActionDescriptor ended)
        {
            if (!ReferenceEquals(ended, reload)) return;
            Flow.OnActionEnded -= Announce;
            if (announcement is not null) Flow.QueueAction(Copy(announcement));
        }
    }
}
