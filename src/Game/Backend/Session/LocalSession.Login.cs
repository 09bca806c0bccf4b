using Noxa.Backend;

namespace Noxa;

/// <summary>Logging in, which happens only when the server is needed.</summary>
public sealed partial class LocalSession
{
    public bool HasNewPlayer { get; private set; }

    public long Login(
        FacebookLoginData fbData, AppleLoginData? appleData, bool immediately, ResponseDelegate? responseDelegate,
        RequestInfoDelegate? requestInfoDelegate)
    {
        // Behind a removed account a login would open a new one.
        if (SavedData.IsGivenUp)
        {
            Report(responseDelegate, NoCall, Result.Failed);
            return NoCall;
        }
        PendingLogin = true;
        // Who comes next may be somebody else, and can't tell what this player has done.
        if (!IsLoggedIn || !IsWaiting) return LogIn();
        AfterOpenCalls(_ => LogIn());
        return NextRequestId--;

        long LogIn() => Api.Login(fbData, appleData, immediately, (id, result) =>
        {
            PendingLogin = false;
            if (responseDelegate.CanBeCalled()) responseDelegate!(id, result);
        }, requestInfoDelegate);
    }

    public long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate)
    {
        long id = NextRequestId--;
        LoginWhenNeeded(id, immediately, (loginId, result) =>
        {
            if (result == Result.Finished) Api.CurrentLevel(deviceId, immediately, responseDelegate);
            else Report(responseDelegate, loginId, result);
        });
        return id;
    }

    /// <summary>Without a server nobody else knows the player.</summary>
    public long RemoveAccount(AccountRemovalType removalType, RemoveAccountResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        if (!Services.HasServer) Answer(id, Result.Finished);
        else Api.Login(Services.Facebook.GetLoginData(), Services.Apple?.GetLoginData(), true, (loginId, result) =>
        {
            if (result == Result.Finished) Api.RemoveAccount(removalType, responseDelegate);
            else Answer(loginId, result);
        }, null);

        void Answer(long answerId, Result result) => responseDelegate.Guarded(() => responseDelegate!(answerId, result, false));
    });

    public void LogInAgain() => LoginWhenNeeded(NoCall, immediately: true, (_, _) => { });

    /// <summary>The account gets its id; all that it holds stays as it is on this device.</summary>
    public void HandleLogin(PlayerId userId)
    {
        if (!userId.IsValid) return;
        if (Services.Facebook.IsLoggedIn || Services.Apple?.IsLoggedIn == true) SignedInPlayers.Add(userId);
        var player = Services.Player;
        MergePlayer(userId, player.Gold, player.IsPaying, player.IsFan);
        OnLoginLoggedIn?.Invoke();
    }

    private void LoginWhenNeeded(long id, bool immediately, ResponseDelegate responseDelegate)
    {
        if (IsLoggedIn) responseDelegate(id, Result.Finished);
        else Login(Services.Facebook.GetLoginData(), Services.Apple?.GetLoginData(), immediately, responseDelegate, null);
    }

    private void MergePlayer(PlayerId id, int gold, bool isPaying, bool isFan)
    {
        var player = Services.Player;
        if (id != Book.Player) ChangePlayer(id);
        player.Merge(
            id, player.Lives, player.MaxLives, gold, (int)player.ImmortalityTimeLeftInSeconds, (int)player.NextLifeRegenerationInSeconds,
            isPaying, isFan);
    }

    private void ChangePlayer(PlayerId id)
    {
        var former = Book.Player;
        if (!former.IsValid)
        {
            Book.Player = id;
            Services.PlayerPrefs.SetPrefsId(id.ToString());
            return;
        }
        PutCollectedAside(keeper: SignedInPlayers.Contains(former) ? former : id);
        new Belongings(Services).HandOver(former, id);
        (HasNewPlayer, PreviousProfiles) = (true, null);
        Book.Player = id;
        TakeCollected();
    }

    /// <summary>What one has collected is not the next one's to tell: it waits in the book until they are back.</summary>
    private void PutCollectedAside(PlayerId keeper)
    {
        var (coins, specialItems) = Untold;
        if (coins + specialItems > 0) Book.Add(new OpenCall { Coins = coins, SpecialItems = specialItems });
        Services.Coins.ClearLocal(Services.Coins.LocalAmount);
        Services.SpecialItems.ClearLocal(Services.SpecialItems.LocalAmount);
        // What has gone out already nobody else can send.
        foreach (var call in Book.Own.Where(call => call.Sent is null).ToArray()) call.Player = keeper;
    }

    private void TakeCollected()
    {
        foreach (var call in Book.Own.ToArray())
        {
            Services.Coins.MigrateLocal(call.Coins);
            Services.SpecialItems.MigrateLocal(call.SpecialItems);
            if (call is { Sent: null, Goods: [] }) Book.Remove(call);
        }
        Book.Save();
    }
}
