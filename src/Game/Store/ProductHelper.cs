/*
 * Answers what sort a product is, and builds its text keys and its amount text from that. The
 * answers come from three sources: fixed id numbers, the category in the Products catalogue, and
 * AmuletBoosterManager for special products. Checks by id number work at any time, whereas those
 * by category or manager say no while the catalogue or the manager is not there. The class keeps
 * no state of its own.
 */
using System.Globalization;

namespace Noxa;

/// <summary>
/// Tells sorts of products apart, and writes their names and amounts. What the catalogue lacks is of no sort that only it knows.
/// </summary>
public static class ProductHelper
{
    public const string TYPE_LIVES = "lives";
    public const string TYPE_AMULET = "amulet";
    public const string TYPE_UNKNOWN = "unknown";

    private const int MinutesPerHour = 60;
    private const int MinutesPerDay = 24 * MinutesPerHour;
    private const int DaysPerWeek = 7;

    public static bool IsGoldProduct(ProductId id) => id.Id is 80 or 81 or 82 or 89;

    public static bool IsGoldProduct(Product? product) => product is not null && IsGoldProduct(product.Id);

    /// <summary>
    /// Goes by the catalogue's category, so an id that is not in the catalogue is no immortality
    /// product here, whereas IsImmortalityId knows its two ids without any lookup.
    /// </summary>
    public static bool IsImmortalityProduct(ProductId id) => IsImmortalityProduct(Find(id));

    public static bool IsImmortalityProduct(Product? product) => product?.Category == ProductCategory.ImmortalityItem;

    public static bool IsExtraLifeProduct(ProductId id) => id == ProductId.ExtraEnergyColletionFriendReward || id == ProductId.ExtraEnergy;

    public static bool IsExtraLifeProduct(Product? product) => product is not null && IsExtraLifeProduct(product.Id);

    /// <summary>
    /// Wider than IsExtraLifeProduct: a full refill counts too.
    /// </summary>
    public static bool IsLifeProduct(ProductId id) => id == ProductId.FullLives || IsExtraLifeProduct(id);

    public static bool IsLifeProduct(Product? product) => product is not null && IsLifeProduct(product.Id);

    /// <summary>
    /// The ids are not a closed range: 201 to 203 and 209 are left out, so a new id must be added
    /// by hand.
    /// </summary>
    public static bool IsEndSwipeProduct(ProductId id) => id.Id is 200 or 204 or 205 or 206 or 207 or 208 or 210;

    public static bool IsEndSwipeProduct(Product? product) => product is not null && IsEndSwipeProduct(product.Id);

    public static bool IsEndSwipeProductAd(ProductId id) => id == ProductId.EndSwipePackageAd;

    /// <summary>
    /// The comparison with true turns a missing manager into a plain no.
    /// </summary>
    public static bool IsSpecialProduct(ProductId id) => AmuletBoosterManager.Instance?.IsSpecial(id) == true;

    public static bool IsTimeBoosterMachineProduct(ProductId id) => id == ProductId.TimeSpecialBoostersMachine;

    public static bool IsBoosterMachineProduct(ProductId id) => id == ProductId.SpecialBoostersMachine;

    public static bool IsAnyBoosterCategory(ProductCategory category) =>
        category is ProductCategory.WorldBooster or ProductCategory.GameBooster;

    public static bool IsLifeOrImmortalityCategory(ProductCategory category) =>
        category is ProductCategory.LifeItem or ProductCategory.ImmortalityItem;

    public static bool IsGameBooster(ProductId id) => Find(id)?.Category == ProductCategory.GameBooster;

    public static bool IsAnyBooster(ProductId id) => Find(id) is { } product && IsAnyBoosterCategory(product.Category);

    /// <summary>Comes out of the booster machine; its empty slot does not count.</summary>
    public static bool IsSpecialBooster(ProductId id) => id.Id is >= 301 and <= 303 or >= 307 and <= 310 or >= 321 and <= 326;

    public static bool IsImmortalityId(ProductId id) => id == ProductId.Immortality || id == ProductId.BundledImmortality;

    public static bool IsRestoreBoosterMachineProduct(ProductId id) => id.Id is >= 351 and <= 354;

    /// <summary>For reports.</summary>
    public static string GetProductType(ProductId id) => IsLifeProduct(id) ? TYPE_LIVES : IsSpecialProduct(id) ? TYPE_AMULET : TYPE_UNKNOWN;

    /// <summary>
    /// Gold packages share one name key whatever their own name is; other products have a key built
    /// from the catalogue name.
    /// </summary>
    public static string NameKey(Product product) => IsGoldProduct(product) ? "gold.name.goldbar" : "item.name." + product.Name;

    public static string DescriptionKey(Product product) => "item.description." + product.Name;

    /// <summary>
    /// The order decides for an id that fits several sorts. Immortality and the timed machine count
    /// their amount in minutes, so 90 gives "1:30h"; special products show no amount, and the rest
    /// give a count such as "x3".
    /// </summary>
    public static string GetProductAmountString(ProductId id, int amount) =>
        IsImmortalityProduct(id) ? ShortTimeFormat(amount)
        : IsSpecialProduct(id) ? ""
        : IsTimeBoosterMachineProduct(id) ? ShortTimeFormat(amount)
        : "x" + Text(amount);

    /// <summary>
    /// Shows the largest fitting unit. 10080 minutes are 7 days and give "1w", 14400 are 10 days
    /// and give "10d", 120 give "2h", 90 give "1:30h", and 0 gives "0m".
    /// </summary>
    public static string ShortTimeFormat(int minutes)
    {
        int days = minutes / MinutesPerDay;
        // Evaluated from left to right: 1500 minutes leave 60 after the full day, which makes 1
        // hour.
        int hours = minutes % MinutesPerDay / MinutesPerHour;
        int rest = minutes % MinutesPerHour;
        // From one day on, hours and minutes are dropped, so 1500 minutes give "1d". Weeks appear
        // only when the days divide evenly by 7.
        if (days > 0) return days % DaysPerWeek == 0 ? Text(days / DaysPerWeek) + "w" : Text(days) + "d";
        if (hours == 0) return Text(rest) + "m";
        return rest == 0 ? Text(hours) + "h" : $"{Text(hours)}:{Text(rest)}h";
    }

    /// <summary>
    /// Gives null both for an unknown id and before the catalogue exists, and the callers treat the
    /// two alike.
    /// </summary>
    private static Product? Find(ProductId id) => Products.instance?.Get(id);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
