using Noxa.Backend;
using Noxa.Remote;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class AccountTests : ActionRun
{
    /// <summary>
    /// Evaluated at each use, so every assertion sees the calls made up to then.
    /// </summary>
    private IEnumerable<string> Removals => Server.Calls.Where(call => call.StartsWith("Remove") || call.StartsWith("Clear"));

    /// <summary>Nobody is logged in anywhere, so no service will ever tell of a logout.</summary>
    [Fact]
    public void AnAccountWithoutOtherLoginsGoesWithEverythingOnThisDevice()
    {
        // Two calls need an answer, first the one for Apple and then the one for the devices. The
        // local data is cleared only after both.
        var removal = Run(new PermanentlyRemove
        {
            RemovalType = AccountRemovalType.Apple, QueueOnFailedAppleRevoke = new IgnoreEventAction(),
        });
        Server.Answer(0L, Result.Finished, false);
        Server.Answer(0L, Result.Finished, false);
        Assert.Equal(["RemoveAccount(Apple)", "RemoveAccount(Devices)", "ClearAllData()"], Removals);
        Assert.Contains("NetworkSocialRemove(apple, removed, 0)", Reports);
        Assert.IsType<IgnoreEventAction>(Assert.Single(Queued));
        Frames(5);
        Assert.True(removal.IsDone);
    }

    [Fact]
    public void AnotherLoginKeepsWhatIsOnThisDevice()
    {
        (Facebook.instance, var facebook) = Respondent.Of<IFacebook>();
        facebook.Answers["IsLoggedIn"] = true;
        var removal = Run(new PermanentlyRemove { RemovalType = AccountRemovalType.Apple });
        Server.Answer(0L, Result.Finished, true);
        Frames(5);
        Assert.Equal(["RemoveAccount(Apple)"], Removals);
        Assert.True(removal.IsDone);
    }

    /// <summary>
    /// Nothing may be removed until Facebook has answered the logout. When the server then gives no
    /// response, ClearAllData must not follow, and OnFailure takes over the flow.
    /// </summary>
    [Fact]
    public void ARemovalWaitsForTheLogoutAndAFailedOneDeletesNothing()
    {
        (Facebook.instance, var facebook) = Respondent.Of<IFacebook>();
        facebook.Answers["IsLoggedIn"] = true;
        Run(new PermanentlyRemove { RemovalType = AccountRemovalType.Devices, OnFailure = new InteractivePopup { Popup = Loading } });
        Assert.Empty(Removals);
        facebook.Answer();
        Server.Answer(0L, Result.NoResponse, false);
        Assert.Equal(["RemoveAccount(Devices)"], Removals);
        Assert.IsType<InteractivePopup>(Flow.CurrentAction);
    }

    /// <summary>
    /// No service is called for a type without a branch of its own, so no answer could ever finish
    /// the action.
    /// </summary>
    [Fact]
    public void AnUnknownRemovalDoesNotWaitForEver()
    {
        var removal = Run(new PermanentlyRemove { RemovalType = (AccountRemovalType)7 });
        Frames(3);
        Assert.True(removal.IsDone);
    }

    [Fact]
    public void ALateAnswerOfTheSystemOpensNoSecondQuestion()
    {
        (RemoteConfig.instance, var remote) = Respondent.Of<IRemoteConfig>();
        remote.Answers["NewReviewMethod"] = true;
        (ReviewManager.instance, var system) = Respondent.Of<IReviewManager>();
        (NativeAppStore.instance, var store) = Respondent.Of<INativeAppStore>();
        Run(new RateApp());
        // At 290 frames the action still waits for the system and leaves the store alone. After 30
        // more comes the late response, and a single Rate() has to remain in the end.
        Frames(290);
        Assert.Empty(store.Calls);
        Frames(30);
        system.Answer(new ReviewResponse(null));
        Assert.Equal(["Rate()"], store.Calls);
        Assert.Equal(["RequestReviewFlow()"], system.Calls);
    }

    /// <summary>
    /// The action gives up somewhere between 9 and 10.5 seconds. At 9 it still waits, then either
    /// the answer or another 1.5 seconds ends it.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheQuestionAboutAdsIsWaitedForButNotForEver(bool isAnswered)
    {
        (CMPManager.instance, var consent) = Respondent.Of<ICMPManager>();
        var question = Run(new CMPRetrigger { AdPlace = "lives" });
        Clock.Advance(9);
        Frames(5);
        Assert.False(question.IsDone);
        if (isAnswered) consent.Answer();
        else Clock.Advance(1.5);
        Frames(5);
        Assert.True(question.IsDone);
    }

    [Fact]
    public void TheTermsComeOnceAndBeforeTheQuestionAboutAdsAndThenTheGameGoesOn()
    {
        (Terms.instance, var terms) = Respondent.Of<ITerms>();
        terms.Answers["PlayerActionNeeded"] = true;
        (CMPManager.instance, var consent) = Respondent.Of<ICMPManager>();
        consent.Answers["IsPending"] = true;
        // Two queuers enter the scene, as when it is visited twice, yet the terms may be queued
        // just once.
        for (int i = 0; i < 2; i++)
            new SceneObject("Terms")
                .With<TermsPopupActionQueuer>(it => (it.OnRequirementsMet, it.OnWaitForCMP, it.OnAgreed) =
                    (new IgnoreEventAction(), new CMPWaitForForm { LoadingScene = Loading }, new InteractivePopup { Popup = Loading }))
                .Enter();
        Frames(5);
        Assert.Single(terms.Calls, call => call.StartsWith("QueueAction"));
        var wait = Assert.IsType<CMPWaitForForm>(Flow.CurrentAction);
        // Frames alone don't end the wait for the form. Ten seconds on the clock do, though
        // consent never answers, and the OnAgreed popup follows.
        Frames(10);
        Assert.False(wait.IsDone);
        Clock.Advance(10);
        Frames(4);
        Assert.True(wait.IsDone);
        Assert.IsType<InteractivePopup>(Flow.CurrentAction);
    }
}
