/*
 * Lets a control call move the server's clock, and lists the accounts with their notes.
 */
namespace Noxa.Server;

/// <summary>The server's clock, and a look into its books.</summary>
public sealed class Inspection : Feature
{
    private const int TenYears = 10 * 365 * 24 * 3600;

    public override void Map(Routes routes)
    {
        // Shifts add up, and the lower bound of one second lets the clock go only forward.
        routes.Control("clock", call => Realm.Ledger.ClockShift += TimeSpan.FromSeconds(call.Int("seconds", 1, TenYears)));
        routes.Get("control/accounts", _ => Response.Json(Realm.Accounts.Select(account =>
            new { account.Id, account.Name, account.Gold, level = LevelOf(account), account.Notes })));
    }
}
