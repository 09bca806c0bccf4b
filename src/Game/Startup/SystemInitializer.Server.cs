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
        if (!IsHosted) GameSession!.AppUpdate(AfterAppUpdate);
        if (IsLevelEditor) return;
        if (Platform.IsWeb) GameSession!.InitialData(AfterInitialData);
        else GameSession!.Login(SessionServices.Facebook.GetLoginData(), SessionServices.Apple?.GetLoginData(), false, AfterLogin, null);
    }

    private void AfterAppUpdate(long id, Result result, bool update, bool forceUpdate)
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

    private void AfterLogin(long id, Result result)
    {
        if (result != Result.Finished) return;
        StepProgress();
        GameSession!.InitialData(AfterInitialData);
        Logger.Log("Login successful: " + id);
        if (InviteController.instance is not { } invites) return;
        if (invites.ShouldSend()) invites.ReportInvite();
        else invites.IsLoggedButWithoutInviteId();
    }

    private void AfterInitialData(long id, Result result)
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
            GameSession.Init(AfterInit);
            return;
        }
        InitialData.Save();
        PlayerAvatars.instance!.AllowFetch();
        Synchronization.instance!.Synchronize(allEvents: true, force: true);
    }

    private void AfterInit(long id, Result result)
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
