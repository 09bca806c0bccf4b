namespace Noxa.Server;

/// <summary>
/// Between two levels a player meets what they have earned, or else one piece of news. The rest asks again after the next level; until
/// then the map's buttons show it.
/// </summary>
public sealed class Pace : Feature
{
    /// <summary>From here to the end of the call one popup of news may come. After a loss the player wants to try again.</summary>
    public void BeginVisit(Account account, bool isWin) => account.Notes.Of<Visit>().IsFree = isWin;

    public void EndVisit(Account account) => account.Notes.Of<Visit>().IsFree = false;

    /// <summary>Whether one more popup may come now. A scenario without a pace tells everything at once.</summary>
    public bool GiveTurn(Account account)
    {
        var visit = account.Notes.Of<Visit>();
        bool isFree = visit.IsFree || !Scenario.Read<bool>("newsOneByOne");
        visit.IsFree = false;
        return isFree;
    }

    public override void OnGiven(Account account, Item item) => GiveTurn(account);

    /// <summary>The game has a popup of its own for the end of an episode, and for each booster that a level brings.</summary>
    public override void OnWon(Account account, Win win)
    {
        if (win is { IsFirst: true, IsNightmare: false }
            && (new Level(win.Level).IsLastInEpisode() || Catalogue.GiftsOf(win.Level).Any())) GiveTurn(account);
    }

    private sealed class Visit
    {
        public bool IsFree { get; set; }
    }
}
