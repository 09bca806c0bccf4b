/*
 * Wraps a product's number in a type of its own: it passes as an int by itself, but an int becomes
 * an id only by a cast or the constructor. Negative numbers turn into 0 on the way in, and
 * equality compares the number alone. The named properties build their value at each call; numbers
 * without a name are accepted too. Product and RewardItem write these numbers to JSON, so changing
 * one gives stored data another meaning.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Names a product everywhere: in the inventory, in the shop, in messages. 0 names none.</summary>
public readonly record struct ProductId(int Id)
{
    /// <summary>
    /// The initializer reads the constructor's parameter of the same name: new(-5) stores 0 and so
    /// equals Invalid.
    /// </summary>
    public int Id { get; } = Math.Max(0, Id);

    /// <summary>
    /// default skips the constructor, but its zeroed field equals new(0).
    /// </summary>
    public static ProductId Invalid => default;

    public static ProductId GrabberHand => new(1);

    public static ProductId Shuffle => new(2);

    public static ProductId GoldTiles => new(3);

    public static ProductId Amulet => new(4);

    public static ProductId StellarField => new(21);

    public static ProductId GoldBar => new(80);

    public static ProductId FullLives => new(101);

    public static ProductId ExtraEnergy => new(102);

    public static ProductId Immortality => new(105);

    public static ProductId BundledImmortality => new(106);

    public static ProductId ExtraEnergyColletionFriendReward => new(110);

    public static ProductId LevelUnlock => new(120);

    public static ProductId FreeSpin => new(130);

    public static ProductId EndSwipeExtraMoves => new(200);

    public static ProductId EndSwipePackage1 => new(204);

    public static ProductId EndSwipePackage2 => new(205);

    public static ProductId EndSwipePackage3 => new(206);

    public static ProductId EndSwipePackageExtra => new(207);

    public static ProductId EndSwipePackageCoins => new(208);

    public static ProductId EndSwipePackageAd => new(210);

    public static ProductId SpecialBoostersMachine => new(300);

    public static ProductId SpecialBoosterWand => new(301);

    public static ProductId SpecialBoosterMagicTornado => new(302);

    public static ProductId SpecialBoosterStarBall => new(303);

    public static ProductId SpecialBoosterGoldMixture => new(307);

    public static ProductId SpecialBoosterTrippleWand => new(308);

    public static ProductId SpecialBoosterDynamite => new(309);

    public static ProductId SpecialBoosterBomb => new(310);

    public static ProductId SpecialBoosterEmptySlot => new(311);

    public static ProductId SpecialBoosterStellarField => new(321);

    public static ProductId SpecialBoosterColorFeathers => new(322);

    public static ProductId SpecialBoosterDoubleStellarField => new(323);

    public static ProductId SpecialBoosterStrongStellarField => new(324);

    public static ProductId SpecialBoosterStellarCircle => new(325);

    public static ProductId SpecialBoosterMeteorCircle => new(326);

    public static ProductId TimeSpecialBoostersMachine => new(350);

    public static ProductId RestoreSpecialBoostersMachine => new(351);

    public static ProductId RestoreSpecialBoostersMachineMobile => new(352);

    public static ProductId RestoreTimeSBM => new(353);

    public static ProductId RestoreTimeSBMMobile => new(354);

    /// <summary>
    /// Replaces the record's own text, so an interpolated id reads 21 and not a list of members.
    /// </summary>
    public override string ToString() => Id.ToString(CultureInfo.InvariantCulture);

    public static implicit operator int(ProductId id) => id.Id;

    /// <summary>
    /// The way back may differ: -5 goes in and 0 comes out.
    /// </summary>
    public static explicit operator ProductId(int id) => new(id);
}
