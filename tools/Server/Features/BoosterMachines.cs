/*
 * Keeps a machine that draws one booster for each slot and opens the slots as levels are played.
 * For a browser account, Hosted finds the plan and the stored machine, and Start sets it going
 * once enough diamonds are collected, a start is bought or paid time is running. OnPlayed opens
 * slots or takes the boosters, which a bought restore can bring back. A device gets just the plan,
 * as an event.
 */
using System.Text.Json;

namespace Noxa.Server;

/// <summary>A device runs the booster machine by itself and only hears its numbers. For a browser the server runs it.</summary>
public sealed class BoosterMachines : Feature
{
    private const string Section = "boosterMachine";

    public override void Map(Routes routes) => routes.Api("api/specialBoosters", Answer);

    /// <summary>The game ignores the numbers until the player has come to the machine's level, so they go out just then.</summary>
    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (call.Account.IsInBrowser || PlanFor<MachinePlan>(call.Account, Section) is null) yield break;
        var machine = call.Account.Notes.Of<Machine>();
        if (machine.IsKnown && occasion != Occasion.Everything) yield break;
        machine.IsKnown = true;
        yield return new GameEvent(Events.BoosterMachine, Scenario.Read<JsonElement>(Section));
    }

    /// <summary>Each level opens one more slot; with all of them open, a loss takes the boosters.</summary>
    public override void OnPlayed(PlayerCall call)
    {
        // Leaving here while the machine stands still also keeps Lost, so the boosters can still
        // be restored after further levels.
        if (Hosted(call.Account) is not var (plan, machine) || machine.Unlocked == 0) return;
        machine.Lost = [];
        // With three slots, the levels played at 1 and 2 open the next slot even when lost; just a
        // loss at 3 takes the boosters.
        if (machine.Unlocked < plan.DrawSetup.Length) machine.Unlocked++;
        else if (call.Int("reason") != Progress.Won)
        {
            (machine.Lost, machine.Drawn, machine.Unlocked, machine.Diamonds) = (machine.Drawn, [], 0, 0);
            // Unlocked must be 0 by now, or Start would do nothing. Paid time thus brings a new
            // draw at once.
            if (Now < machine.PaidUntil) Start(plan, machine);
        }
    }

    public override void OnBought(Account account, Item item)
    {
        if (Hosted(account) is not var (plan, machine)) return;
        if (item.Id == ProductId.TimeSpecialBoostersMachine)
        {
            // Multiplied as double, so that a large amount cannot overflow an int.
            double minutes = (double)item.Amount * Catalogue.Product(item.Id).Amount;
            // Time bought early is added to what is left: with 600 seconds left, 30 more minutes
            // end 2400 seconds from now.
            machine.PaidUntil = Now.AddSeconds(Realm.SecondsUntil(machine.PaidUntil)).AddMinutes(minutes);
            Start(plan, machine);
        }
        else if (item.Id == ProductId.SpecialBoostersMachine)
        {
            Start(plan, machine);
        }
        else if ((item.Id == ProductId.RestoreSpecialBoostersMachine || item.Id == ProductId.RestoreTimeSBM) && machine.Lost.Length > 0)
        {
            (machine.Drawn, machine.Unlocked, machine.Lost) = (machine.Lost, machine.Lost.Length, []);
        }
    }

    private static void Start(MachinePlan plan, Machine machine)
    {
        // A running machine keeps its draw, so time bought meanwhile only extends PaidUntil.
        if (machine.Unlocked > 0) return;
        // All slots are drawn at the start, and Unlocked tells how many are open. Each slot needs
        // at least one item to draw from.
        machine.Drawn = [.. plan.DrawSetup.Select(slot => slot[System.Random.Shared.Next(slot.Length)])];
        (machine.Unlocked, machine.Diamonds) = (1, plan.Target);
    }

    /// <summary>
    /// Null for a device or before the machine's level; the callers' patterns then fail to match
    /// and they do nothing.
    /// </summary>
    private (MachinePlan Plan, Machine Machine)? Hosted(Account account) =>
        account.IsInBrowser && PlanFor<MachinePlan>(account, Section) is { } plan ? (plan, account.Notes.Of<Machine>()) : null;

    private void Answer(PlayerCall call)
    {
        if (Hosted(call.Account) is not var (plan, machine)) return;
        // The chest gives diamonds only while the machine stands still. With a target of 10 and 4
        // at a time, the counts are 4, 8 and 12; the third starts the machine, and Start sets the
        // count to 10.
        if (call.Flag("collect") && machine.Unlocked == 0 && Now >= machine.RechargedAt)
        {
            (machine.Diamonds, machine.RechargedAt) = (machine.Diamonds + plan.Amount, Now.AddSeconds(plan.Time));
            if (machine.Diamonds >= plan.Target) Start(plan, machine);
        }
        var answer = call.Answer;
        answer["diamonds"] = new { collected = machine.Diamonds, plan.Target, toCollect = plan.Amount };
        (answer["rechargeTime"], answer["secondsToRecharge"]) = (plan.Time, Realm.SecondsUntil(machine.RechargedAt));
        (answer["drawSetup"], answer["drawnBoosters"], answer["unlocked"]) = (plan.DrawSetup, machine.Drawn, machine.Unlocked);
        (answer["startPrice"], answer["restorable"]) = (plan.StartPrice, plan.Restorable);
        if (Now < machine.PaidUntil) answer["timeleft"] = Realm.SecondsUntil(machine.PaidUntil);
    }

    /// <param name="Amount">Diamonds that the chest holds after each <paramref name="Time"/>.</param>
    /// <param name="DrawSetup">What each slot can draw.</param>
    private sealed record MachinePlan(int Target, int Amount, int Time, int StartPrice, Item[][] DrawSetup, bool Restorable = false) : Plan;

    private sealed class Machine
    {
        public bool IsKnown { get; set; }

        public int Diamonds { get; set; }

        public DateTime RechargedAt { get; set; }

        public DateTime PaidUntil { get; set; }

        public Item[] Drawn { get; set; } = [];

        public int Unlocked { get; set; }

        /// <summary>
        /// The draw that the last loss took. A restore puts it back with all its slots open, in
        /// place of any newer draw.
        /// </summary>
        public Item[] Lost { get; set; } = [];
    }
}
