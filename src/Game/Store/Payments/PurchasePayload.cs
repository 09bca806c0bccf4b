using System.Globalization;

namespace Noxa;

/// <summary>Ties a payment to its package, its player and its moment.</summary>
internal static class PurchasePayload
{
    private const char Separator = 'A';

    public static string For(GoldProductId product, IPlayer player) =>
        string.Create(CultureInfo.InvariantCulture, $"{product}{Separator}{player.Id}{Separator}{TimeUtil.UnixTimestamp}");

    /// <summary>
    /// An approval may take days, and somebody else may play by then. The payment waits for who has paid, if they can come back.
    /// </summary>
    public static bool IsFor(IPlayer player, string payload)
    {
        bool isNamed = long.TryParse(payload.Split(Separator).ElementAtOrDefault(1), CultureInfo.InvariantCulture, out long payer);
        return !isNamed || payer == player.Id.Id || !SignedInPlayers.Contains(new PlayerId(payer));
    }
}
