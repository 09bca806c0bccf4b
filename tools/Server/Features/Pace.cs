namespace Noxa.Server;

/// <summary>Lets a player meet what goes on little by little: so many popups of news in a visit to the map, the others later.</summary>
public sealed class Pace : Feature
{
    /// <summary>A level has ended, and the player will see the map anew.</summary>
    public override void OnPlayed(PlayerCall call)
    {
        if (call["reason"] is not null) call.Account.Notes.Of<Turns>().Taken = 0;
    }

    /// <summary>Whether one more popup may come now. A scenario without a pace tells everything at once.</summary>
    public bool TakeTurn(Account account)
    {
        if (Scenario.Read<int?>("newsPerLevel") is not { } most) return true;
        var turns = account.Notes.Of<Turns>();
        if (turns.Taken >= most) return false;
        turns.Taken++;
        return true;
    }

    private sealed class Turns
    {
        public int Taken { get; set; }
    }
}
