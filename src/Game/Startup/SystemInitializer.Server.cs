/*
 * Greets the server at the start, and on phones again whenever the network returns or a
 * synchronization finishes. GreetServer asks for an app update and then opens the chain of
 * requests: a phone logs in, fetches the initial data, saves it and synchronizes, while a browser
 * skips the login, fetches the initial data and ends with Init. The callbacks carry the chain on
 * and move the progress display. Three flags keep repeated greetings from starting the same work
 * twice.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The first words with the server. Who has none plays on; only a browser build can't do without, because it brings no data of its own.
/// </summary>
public sealed partial class SystemInitializer
{
    /// <summary>
    /// hasAskedForUpdate is set before the request and taken back if it fails. isCallingServer
    /// spans the whole way from login to the answer with the initial data. hasInitialData, once
    /// true, ends the greetings for this component.
    /// </summary>
    private bool hasAskedForUpdate, isCallingServer, hasInitialData;

    /// <summary>What a start with a network fetches is fetched once, as soon as there is one.</summary>
    private void CallServer()
    {
        GreetServer();
        // A browser greets only once, since a failed answer there ends in a fatal error and not in
        // another try.
        if (Platform.IsWeb) return;
        // Whoever has come first, the server is there, and the rest can be asked.
        Synchronization.instance!.OnSynchronized += (result, _, _) =>
        {
            if (result != SynchronizationResult.Finished) return;
            GreetServer();
            InviteController.instance?.ReportInvite();
        };
        Reachability!.OnInternetReachable += _ => GreetServer();
    }

    private void GreetServer()
    {
        if (!Reachability!.InternetReachable) return;
        if (!IsHosted && !hasAskedForUpdate)
        {
            hasAskedForUpdate = true;
            GameSession!.AppUpdate(AppUpdateDelegate);
        }
        // If the network drops and returns while a login is under way, the second greeting stops
        // here because isCallingServer is still true.
        if (IsLevelEditor || hasInitialData || isCallingServer || Synchronization.instance?.IsPending() == true) return;
        isCallingServer = true;
        if (Platform.IsWeb) GameSession!.InitialData(InitialDataDelegate);
        else GameSession!.Login(SessionServices.Facebook.GetLoginData(), SessionServices.Apple?.GetLoginData(), false, LoginDelegate, null);
    }

    private void AppUpdateDelegate(long id, Result result, bool update, bool forceUpdate)
    {
        // A failed request clears the flag, so the next greeting asks again.
        hasAskedForUpdate = result == Result.Finished;
        if (hasAskedForUpdate && update && OnAppUpdateAction is not null) StartRoutine(QueueAppUpdateAction(forceUpdate));
    }

    private IEnumerator QueueAppUpdateAction(bool forceUpdate)
    {
        // A network that comes late must not interrupt a level.
        while (PopupHost.instance is null || World.Current.Scenes.Active.Name.Contains(SceneNames.InGame)) yield return null;
        // The flag is set on a copy, so the popup asset assigned to the component keeps its own
        // value.
        var news = DataAsset.Copy(OnAppUpdateAction!);
        news.forceUpdate = forceUpdate;
        Flow!.QueueAction(news, toEnd: false);
    }

    private void LoginDelegate(long id, Result result)
    {
        // Success leaves the flag up, because the request for initial data follows at once.
        // Failure lowers it, and a later greeting can log in again.
        isCallingServer = result == Result.Finished;
        if (!isCallingServer) return;
        StepProgress();
        GameSession!.InitialData(InitialDataDelegate);
        Logger.Log("Login successful: " + id);
        if (InviteController.instance is not { } invites) return;
        if (invites.ShouldSend()) invites.ReportInvite();
        else invites.IsLoggedButWithoutInviteId();
    }

    private void InitialDataDelegate(long id, Result result)
    {
        isCallingServer = false;
        if (result != Result.Finished)
        {
            if (Platform.IsWeb) FatalErrorHandler.ShowFatalError("api/initialData failed");
            return;
        }
        hasInitialData = true;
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
        // When this finishes, OnSynchronized leads back to GreetServer, which then stops at
        // hasInitialData instead of logging in again.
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
