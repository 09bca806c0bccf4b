using Noxa.Backend;

namespace Noxa;

/// <summary>Logging in, which happens only when the server is needed.</summary>
public sealed partial class LocalSession
{
    public long Login(
        FacebookLoginData fbData, AppleLoginData? appleData, bool immediately, ResponseDelegate? responseDelegate,
        RequestInfoDelegate? requestInfoDelegate)
    {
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

    /// <summary>The account gets its id; all that it holds stays as it is on this device.</summary>
    public void HandleLogin(PlayerId userId)
    {
        if (!userId.IsValid) return;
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

    /// <summary>What one has collected is not the next one's to tell: it waits in the book until they are back.</summary>
    private void ChangePlayer(PlayerId id)
    {
        if (Book.Player.IsValid)
        {
            var (coins, specialItems) = Untold;
            foreach (var call in Book.Own) ForgetTold(call);
            Services.Coins.ClearLocal(coins);
            Services.SpecialItems.ClearLocal(specialItems);
            if (coins + specialItems > 0) Book.Add(new OpenCall { Coins = coins, SpecialItems = specialItems });
        }
        Book.Player = id;
        foreach (var kept in Book.Own.Where(call => call is { Sent: null, Goods: [] }).ToArray())
        {
            Services.Coins.MigrateLocal(kept.Coins);
            Services.SpecialItems.MigrateLocal(kept.SpecialItems);
            Book.Remove(kept);
        }
        Book.Save();
    }
}
