namespace Noxa;

/// <summary>Something that a level takes with it unless it is won. Whoever lets the player leave tells of the same.</summary>
/// <param name="What">What kind of thing it is.</param>
/// <param name="Name">What the player is told to lose, in their language.</param>
/// <param name="Icon">The inner name of its picture.</param>
/// <param name="Amount">How many of it there are; −1 where one doesn't count.</param>
public sealed record Stake(Stake.Kind What, string Name, string? Icon = null, int Amount = -1)
{
    private const string ITEM_TRANS_KEY = "popup.out_of_moves.reminder_param";
    private const string ITEM_NAME_FORMAT = "item.name.{0}s";
    private const string BOOSTER_MACHINE_TRANS_KEY = "popup.out_of_moves.reminder_booster_machine1";
    private const string SPECIAL_BOOSTERS_TRANS_KEY = "popup.out_of_moves.reminder_special_boosters1";
    private const string BOOSTER_MACHINE_FRAME_GOLD = "TimeSpecialBoostersMachine";
    private const string BOOSTER_MACHINE_FRAME_SILVER = "SpecialBoostersMachine";
    private const string BOOSTER_MACHINE_CONFIGURATION_FRAME = "SpecialBoostersConfiguration";

    public enum Kind
    {
        Life,
        BoosterMachine,
        Amulet,
        SpecialItems,
    }

    /// <summary>The key of a whole sentence about it, and the name that stands in it.</summary>
    public (string? Key, string Name) Reminder { get; private init; } = (null, "");

    public static Stake Life => new(Kind.Life, Translate("stake.life"));

    /// <summary>The machine itself goes.</summary>
    public static Stake Machine(bool isGolden) => new(
        Kind.BoosterMachine, Translate("stake.machine"), isGolden ? BOOSTER_MACHINE_FRAME_GOLD : BOOSTER_MACHINE_FRAME_SILVER)
    {
        Reminder = (BOOSTER_MACHINE_TRANS_KEY, ""),
    };

    /// <summary>A machine that runs for a time begins anew.</summary>
    public static Stake MachineBoosters => new(Kind.BoosterMachine, Translate("stake.boosters"), BOOSTER_MACHINE_CONFIGURATION_FRAME)
    {
        Reminder = (SPECIAL_BOOSTERS_TRANS_KEY, ""),
    };

    public static Stake Amulet(IAmuletBooster amulet, int amount) =>
        new(Kind.Amulet, Translate("stake.amulet"), Products.instance?.Get(amulet.GetId())?.Name, amount)
        {
            Reminder = (amulet.GetLostTranslationKey(), ""),
        };

    public static Stake Items(SpecialItems.ItemIcon icon, int amount)
    {
        string items = Translate(string.Format(ITEM_NAME_FORMAT, icon));
        return new(Kind.SpecialItems, Translate("stake.items").Replace("{0}", items), icon.ToString(), amount)
        {
            Reminder = (ITEM_TRANS_KEY, items),
        };
    }

    private static string Translate(string key) => Texts.instance?.Get(key) ?? key;
}
