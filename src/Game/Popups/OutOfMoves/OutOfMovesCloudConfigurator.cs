namespace Noxa;

/// <summary>A thought of what the player would lose by giving up.</summary>
public sealed class OutOfMovesCloudConfigurator : Component
{
    private const int MAX_REMINDERS_SHOWN = 2;
    private const string ITEM_TRANS_KEY = "popup.out_of_moves.reminder_param";
    private const string ITEM_NAME_FORMAT = "item.name.{0}s";
    private const string BOOSTER_MACHINE_TRANS_KEY = "popup.out_of_moves.reminder_booster_machine1";
    private const string SPECIAL_BOOSTERS_TRANS_KEY = "popup.out_of_moves.reminder_special_boosters1";
    private const string BOOSTER_MACHINE_FRAME_GOLD = "TimeSpecialBoostersMachine";
    private const string BOOSTER_MACHINE_FRAME_SILVER = "SpecialBoostersMachine";
    private const string BOOSTER_MACHINE_CONFIGURATION_FRAME = "SpecialBoostersConfiguration";

    public enum Loss
    {
        BoosterMachine,
        Amulet,
        SpecialItems,
    }

    public Text? Counter;
    public LocalizedText? CloudText;
    public ItemSpawner? LoosableElement;

    /// <summary>What the player was told already; clouds that float together share it.</summary>
    public HashSet<Loss> Shown = [];

    private int CollectedSpecialItems;

    private static IAmuletBooster? Amulet =>
        AmuletBoosterManager.Instance?.GetBestByType(AmuletBoosterManager.AmuletBoosterType.MoveBooster);

    private Loss? Next
    {
        get
        {
            if (Game.instance is not { } game) return null;
            if (game.CanLoseSpecialBooster && !Shown.Contains(Loss.BoosterMachine)) return Loss.BoosterMachine;
            if (game.AmuletActive && Amulet is not null && !Shown.Contains(Loss.Amulet)) return Loss.Amulet;
            return game.HasSpecialItems && CollectedSpecialItems > 0 && !Shown.Contains(Loss.SpecialItems) ? Loss.SpecialItems : null;
        }
    }

    /// <summary>Nobody wants to hear more than two.</summary>
    public bool HaveSomethingToShow() => Next is not null && Shown.Count < MAX_REMINDERS_SHOWN;

    /// <param name="count">The event's items collected in this level.</param>
    /// <param name="visible">The player sees it: it won't be said again.</param>
    public void Configure(int count, bool visible)
    {
        CollectedSpecialItems = count;
        var loss = Next;
        if (Counter.IsAlive())
        {
            Counter.Value = $"x{count}";
            Counter.SceneObject.Active = loss == Loss.SpecialItems;
        }
        if (loss is { } told) Tell(told);
        if (visible && loss is { } seen) Shown.Add(seen);
    }

    private void Tell(Loss loss)
    {
        var game = Game.instance!;
        switch (loss)
        {
            case Loss.BoosterMachine:
                CloudText.Say(game.IsTimeSpecialBoosterMachineActive ? SPECIAL_BOOSTERS_TRANS_KEY : BOOSTER_MACHINE_TRANS_KEY);
                Show(game.IsTimeSpecialBoosterMachineActive ? BOOSTER_MACHINE_CONFIGURATION_FRAME
                    : game.IsTimeBoosterMachineEnabled ? BOOSTER_MACHINE_FRAME_GOLD : BOOSTER_MACHINE_FRAME_SILVER);
                break;
            case Loss.Amulet:
                var amulet = Amulet!;
                CloudText.Say(amulet.GetLostTranslationKey().Key);
                Show(Products.instance?.Get(amulet.GetId())?.Name, AmuletBoosterManager.Instance!.GetAmount(amulet.GetId()));
                break;
            case Loss.SpecialItems:
                string name = string.Format(ITEM_NAME_FORMAT, game.SpecialItemIcon);
                CloudText.Say(ITEM_TRANS_KEY, Texts.instance?.Get(name) ?? name);
                Show(game.SpecialItemIcon.ToString());
                break;
        }
    }

    private void Show(string? picture, int amount = -1)
    {
        if (LoosableElement.IsAlive()) LoosableElement.SpawnIconByName(picture, amount);
    }
}
