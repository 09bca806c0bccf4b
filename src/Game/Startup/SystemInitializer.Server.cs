using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The first words with the server. Who has none plays on; only a browser build can't do without, because it brings no data of its own.
/// </summary>
public sealed partial class SystemInitializer
{
    private void CallServer()
    {
        if (!Reachability!.InternetReachable) return;
        if (!IsHosted) GameSession!.AppUpdate(AppUpdateDelegate);
        if (IsLevelEditor) return;
        if (Platform.IsWeb) GameSession!.InitialData(InitialDataDelegate);
        else GameSession!.Login(SessionServices.Facebook.GetLoginData(), SessionServices.Apple?.GetLoginData(), false, LoginDelegate, null);
    }

    private void AppUpdateDelegate(long id, Result result, bool update, bool forceUpdate)
    {
        if (result == Result.Finished && update && OnAppUpdateAction is not null) StartRoutine(QueueAppUpdateAction(forceUpdate));
    }

    private IEnumerator QueueAppUpdateAction(bool forceUpdate)
    {
        while (PopupHost.instance is null) yield return null;
        var news = DataAsset.Copy(OnAppUpdateAction!);
        news.forceUpdate = forceUpdate;
        Flow!.QueueAction(news, toEnd: false);
    }

    private void LoginDelegate(long id, Result result)
    {
        if (result != Result.Finished) return;
        StepProgress();
        GameSession!.InitialData(InitialDataDelegate);
        Logger.Log("Login successful: " + id);
        if (InviteController.instance is not { } invites) return;
        if (invites.ShouldSend()) invites.ReportInvite();
        else invites.IsLoggedButWithoutInviteId();
    }

    private void InitialDataDelegate(long id, Result result)
    {
        if (result != Result.Finished)
        {
            if (Platform.IsWeb) FatalErrorHandler.ShowFatalError("api/initialData failed");
            return;
        }
        StepProgress();
        SetupLevels();
        Milestone.InitData.Complete();
        if (Platform.IsWeb)
        {
            if (SessionServices.GoldMine.IsEnabled) GameSession!.GoldMine(false, null);
            GameSession!.SpecialBoosters(0, false, null);
            GameSession.Init(InitDelegate);
            return;
        }
        InitialData.Save();
        PlayerAvatars.instance!.AllowFetch();
        Synchronization.instance!.Synchronize(allEvents: true, force: true);
    }

    private void InitDelegate(long id, Result result)
    {
        if (result != Result.Finished)
        {
            FatalErrorHandler.ShowFatalError("api/init failed");
            return;
        }
        StepProgress();
        GotInitialData = true;
        PlayerAvatars.instance!.AllowFetch();
        if (SessionServices.Team.IsUnlocked()) GameSession!.RequestCenter(false, ProductId.Invalid, 0, null);
    }
}
