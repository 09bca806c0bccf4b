namespace Noxa.Server;

/// <summary>A mine lies under rocks until the levels with dynamite are won, and brings gold once its wagon is bought.</summary>
public sealed class GoldMines : Feature
{
    private const string Section = "goldMine";
    private const int Wagon = 450;

    public override void Map(Routes routes) => routes.Api("api/goldMine", Answer);

    public override void OnBought(Account account, Item item)
    {
        var mine = account.Notes.Of<Mine>();
        if (item.Id != Wagon || mine.EmptiedAt is not null) return;
        var plan = Require<MinePlan>(Section);
        mine.EmptiedAt = Now.AddSeconds(-plan.GoldAtStart * plan.SecondsPerGold);
    }

    public override Turn TurnOf(Account account) => Turn.Opening;

    /// <summary>
    /// The mine is found when its popup can come: the game asks for the mine after each level, and shows a new one at once.
    /// </summary>
    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion)
    {
        if (occasion == Occasion.LevelEnd && PlanFor<MinePlan>(call.Account, Section) is not null) IsFound(call.Account);
        return [];
    }

    /// <summary>The game shows how the dynamite goes off.</summary>
    public override void OnWon(Account account, Win win)
    {
        if (win is { IsFirst: true, IsNightmare: false } && PlanFor<MinePlan>(account, Section) is { } plan
            && FindDynamite(plan, account.Notes.Of<Mine>()).Contains(win.Level)) TakeTurn(account);
    }

    private bool IsFound(Account account)
    {
        var mine = account.Notes.Of<Mine>();
        if (mine.FoundAtLevel is null && TakeTurn(account)) mine.FoundAtLevel = LevelOf(account);
        return mine.FoundAtLevel is not null;
    }

    private int[] FindDynamite(MinePlan plan, Mine mine) => mine.FoundAtLevel is not { } start ? []
        : [.. plan.DynamiteAfter.Select(levels => Math.Min(start + levels, Catalogue.LastLevel)).Distinct()];

    private void Answer(PlayerCall call)
    {
        var (account, answer) = (call.Account, call.Answer);
        if (PlanFor<MinePlan>(account, Section) is not { } plan || !IsFound(account)) return;
        var mine = account.Notes.Of<Mine>();
        answer["unlockedAtLevel"] = mine.FoundAtLevel = Math.Min(mine.FoundAtLevel ?? int.MaxValue, LevelOf(account));
        int[] dynamite = FindDynamite(plan, mine);
        if (mine.EmptiedAt is { } since) Produce(call, plan, mine, since);
        else if (dynamite.All(account.Scores.ContainsKey)) answer["productId"] = Wagon;
        else answer["levelsWithDynamite"] = dynamite;
    }

    private void Produce(PlayerCall call, MinePlan plan, Mine mine, DateTime since)
    {
        int available = (int)Math.Clamp((Now - since).TotalSeconds / plan.SecondsPerGold, 0, plan.MostGold);
        int collected = call.Flag("collect") ? available : 0;

        // A full mine has stood still; any other keeps what it has dug of the next piece.
        mine.EmptiedAt = since = collected == plan.MostGold ? Now : since.AddSeconds(collected * plan.SecondsPerGold);
        call.Account.Gold += collected;
        available -= collected;
        call.Answer["goldCollected"] = collected;
        call.Answer["goldAvailable"] = available;
        call.Answer["goldMax"] = plan.MostGold;
        call.Answer["rechargeTimeSeconds"] = plan.SecondsPerGold;
        call.Answer["secondsToNext"] =
            available == plan.MostGold ? -1 : Realm.SecondsUntil(since.AddSeconds((available + 1) * plan.SecondsPerGold));
    }

    /// <param name="DynamiteAfter">Counted from the level at which the mine was found.</param>
    private sealed record MinePlan(int[] DynamiteAfter, int MostGold, int SecondsPerGold, int GoldAtStart = 0) : Plan;

    private sealed class Mine
    {
        public int? FoundAtLevel { get; set; }

        /// <summary>Nothing until it produces.</summary>
        public DateTime? EmptiedAt { get; set; }
    }
}
