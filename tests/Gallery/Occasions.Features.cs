using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Gallery;

/// <summary>Popups of features that a server would have to start.</summary>
public static partial class Occasions
{
    static Occasions()
    {
        AddStore();
        foreach (var state in (GoldMineState[])[GoldMineState.Covered, GoldMineState.Uncovered, GoldMineState.Producing])
            All["Mine" + state] = () => Mine(state);
        All["MachineRestore"] = LostMachine;
        All["MachineBooster"] = () => Fill(ActionTemplates.ShowMachineBooster, it => it.Product = ProductId.SpecialBoosterDynamite);
        All["Coins"] = () => Collecting(ActionTemplates.ShowCoins);
        All["SpecialItems"] = () => Collecting(ActionTemplates.ShowSpecialItems);
        All["Wheel"] = () => Fortune(ActionTemplates.ShowWheel);
        All["GoldWheel"] = () => Fortune(ActionTemplates.ShowSale.ShowGoldWheelOfFortunePopup!);
        All["TeamAsk"] = () => Fill(ActionTemplates.SuggestAskingTeam, it => it.Item = new RewardItem(ProductId.Amulet, 1));
        All["NotRevoked"] = () => ActionTemplates.RemoveAccount.QueueOnFailedAppleRevoke!;
    }

    private static void GoOnline() => Reachability.instance = Pretence.Of<IReachability>(("InternetReachable", true));

    private static FlowAction Mine(GoldMineState state)
    {
        GoOnline();
        GoldMine.instance = Pretence.Of<IGoldMine>(
            ("CurrentState", state), ("IsAvailable", true), ("LevelsWithDynamite", new[] { 9, 14, 18 }), ("GoldAvailable", 4), ("SecondsToNext", 5400),
            ("WagonProductId", ProductId.LevelUnlock));
        return ActionTemplates.ShowGoldMine;
    }

    private static FlowAction LostMachine()
    {
        var products = Visitor.Catalogue();
        products.Set(ProductId.RestoreSpecialBoostersMachineMobile, ProductCategory.UnlockItem, "restore", 19, 1, Level.Min, false);
        Products.instance = products;
        SpecialBoosters.instance = Pretence.Of<ISpecialBoostersState>(("RestorableBoosters", new SpecialBoosterDefinition[]
        {
            new(SpecialBoosterType.Wand, 1), new(SpecialBoosterType.Bomb, 1), new(SpecialBoosterType.StarBall, 1),
        }));
        return ActionTemplates.OfferMachineRestore;
    }

    private static FlowAction Collecting(FlowAction popup)
    {
        GoOnline();
        (string, object)[] running =
        [
            ("HasCurrentEvent", true), ("TotalAmount", 34), ("GetRequirements", new List<int> { 20, 50, 100 }), ("TimeLeftInSeconds", 43000),
            ("CurrentItemIcon", SpecialItems.ItemIcon.Pumpkin),
        ];
        (Coins.instance, SpecialItems.instance) = (Pretence.Of<ICoinsState>(running), Pretence.Of<ISpecialItemsState>(running));
        return popup;
    }

    private static FlowAction Fortune(FlowAction popup)
    {
        Session.instance!.AddReward(new RewardItem(ProductId.FreeSpin, 1));
        OrvioFortune.instance = Pretence.Of<IOrvioFortuneState>(("IsEnabled", true), ("HasFreeSpins", true), ("PickReward", new RewardItem(ProductId.Shuffle, 1)));
        Events.instance!.RunningEvents.RemoveEvent(EventId.SpecialGoldPackageWithTimer);
        Events.instance.RunningEvents.AddEvent(new SpecialGoldPackageWithTimerEvent(EventId.SpecialGoldPackageWithTimer, null)
        {
            SpecialGoldProductId = new GoldProductId(32), TimeLeftInSeconds = 7000,
        });
        return popup;
    }
}
