/*
 * Runs the actions that connect a player with Facebook or Apple and checks when such a login
 * counts, fails or is kept. The library and the synchronization are scripted: a login is let in
 * and a synchronization ended at the moment the test chooses, and Frames gives the running action
 * time to notice. The constructor puts the scripted synchronization in place, makes a Facebook
 * login start one, and collects what the action reports to tracking.
 */
using System.Text;
using Noxa.Backend;
using Noxa.Gallery;
using Noxa.StateFlow;

namespace Noxa.Tests.Social;

public sealed class ConnectTests : NetworkRun
{
    private readonly ScriptedSync sync = new();

    /// <summary>Status, error and form of each report.</summary>
    private readonly List<string> steps = [];

    public ConnectTests()
    {
        Synchronization.instance = sync;
        Network.OnLoggedIn += () => sync.Synchronize(allEvents: true, force: true);
        Connection.Set(isOnline: true);
        // The form is the fifth argument, as bytes. A missing error or form becomes empty and Trim
        // takes the spare spaces, so that a plain step reads "attempt".
        Action<object?[]> hear = args => steps.Add($"{args[0]} {args[1]} {Encoding.UTF8.GetString(args[4] as byte[] ?? [])}".Trim());
        TrackingEvents.instance!.AddProvider(Pretence.Of<ITrackingEvents>(("FacebookConnect", hear)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyASynchronizationAfterTheLoginCounts(bool otherEndsFirst)
    {
        // While this one is pending the action must not even ask for the login; it has to wait for
        // the end.
        sync.Synchronize(true, true);
        var connect = Run(new FacebookConnect());
        Assert.Empty(Sdk.Calls);
        sync.End(ErrorCause.NoError);
        Frames(2);

        // This one begins before the login is let in, so its success says nothing about the login,
        // whether it ends before or after it.
        sync.Synchronize(true, true);
        if (otherEndsFirst) sync.End(ErrorCause.NoError);
        Sdk.LetIn();
        if (!otherEndsFirst) sync.End(ErrorCause.NoError);
        Frames(3);
        // If the other one ended first, the login's own synchronization is still pending, and this
        // call only makes the busy service announce a failure, which must not count as the login's
        // result. In the other case the one that counts has begun by now at the latest.
        sync.Synchronize(true, true);
        Assert.Equal(["attempt"], steps);

        sync.End(ErrorCause.NoError);
        Frames(3);
        Assert.Equal(["attempt", "done"], steps);
        Assert.True(connect.IsDone);
    }

    [Fact]
    public void ARefusedLoginIsReportedWithoutItsTokens()
    {
        Run(new FacebookConnect { OnFailure = new IgnoreEventAction() });
        Sdk.LetIn();
        sync.End(ErrorCause.LoginFailure, "token=device&access_token=secret-token&hash=h");
        // The values of both tokens are masked in the report, while the hash stays readable.
        Assert.Equal("error login failed token=***&access_token=***&hash=h", steps[^1]);
        Assert.IsType<IgnoreEventAction>(Assert.Single(Queued));
    }

    /// <summary>
    /// A sign-in is kept if its synchronization finished and the system still knows the credential
    /// at the next start. After a failed synchronization the state is null, and asking for it would
    /// throw, so that row also shows that nobody asks.
    /// </summary>
    [Theory]
    [InlineData(ErrorCause.NoError, CredentialState.Transferred, true)]
    [InlineData(ErrorCause.NoError, CredentialState.NotFound, false)]
    [InlineData(ErrorCause.SyncFailure, null, false)]
    public void ASignInOutlastsTheRunOnlyWhenItWasFinishedAndStillHolds(ErrorCause outcome, CredentialState? state, bool stays)
    {
        // Both callbacks answer within the call, so no frames have to pass for the login or the
        // state.
        Action<object?[]> admit = args => ((Action<AppleCredential?>)args[0]!)(
            new AppleCredential { UserId = "u", IdentityToken = [.. "id"u8], AuthorizationCode = [.. "code"u8] });
        Action<object?[]> tell = args => ((Action<CredentialState>)args[1]!)(state!.Value);
        var system = Pretence.Of<IAppleAuthManager>(("IsSupported", true), ("Login", admit), ("GetCredentialState", tell));
        AppleSignIn.instance = new AppleSignIn(Store, system);
        AppleSignIn.instance.OnLoggedIn += () => sync.Synchronize(true, true);
        Run(new AppleSignInConnect());
        Assert.Equal("code", AppleSignIn.instance.GetLoginData()!.Value.AuthorizationCode);
        sync.End(outcome);

        // A second instance over the same store plays the next start of the game.
        var later = new AppleSignIn(Store, system);
        later.Init().MoveNext();
        Assert.Equal(stays, later.IsLoggedIn);
    }

    /// <summary>Like the real one, it turns away whoever asks while it is busy, and announces that as a failure.</summary>
    private sealed class ScriptedSync : ISynchronization
    {
        /// <summary>
        /// Set by Synchronize and cleared by End, which insists on it, so a test cannot end what
        /// never began.
        /// </summary>
        private bool isPending;

        public event Synchronized? OnSynchronized;

        public event RequestInfoDelegate? OnRequestInfo;

        /// <summary>
        /// The flag is cleared before the events, so a listener may start the next synchronization
        /// at once. The form goes out before the result, so it is known when a failure is reported.
        /// </summary>
        public void End(ErrorCause cause, string form = "")
        {
            Assert.True(isPending);
            isPending = false;
            OnRequestInfo?.Invoke("h", Encoding.UTF8.GetBytes(form), 200, 1);
            OnSynchronized?.Invoke(cause == ErrorCause.NoError ? SynchronizationResult.Finished : SynchronizationResult.Failed, cause, 0);
        }

        public void Synchronize(bool allEvents, bool force)
        {
            // The earlier run stays pending after this failure, and a single End finishes it.
            if (isPending) OnSynchronized?.Invoke(SynchronizationResult.Failed, ErrorCause.NoInternet, 0);
            isPending = true;
        }

        public bool IsPending() => isPending;

        public void SetReward(string reward) => throw new NotSupportedException();

        public void DebugRemoveDevice(System.Action success, System.Action loginFailure, System.Action removalFailure) =>
            throw new NotSupportedException();

        public void DebugResetApple(System.Action success, System.Action loginFailure, System.Action removalFailure) =>
            throw new NotSupportedException();
    }
}
