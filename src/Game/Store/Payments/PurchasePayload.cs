using System.Globalization;

namespace Noxa;

/// <summary>Ties a payment to its package, its player and its moment.</summary>
internal static class PurchasePayload
{
    public static string For(GoldProductId product, IPlayer player) =>
        string.Create(CultureInfo.InvariantCulture, $"{product}A{player.Id}A{TimeUtil.UnixTimestamp}");
}
