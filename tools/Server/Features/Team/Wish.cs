namespace Noxa.Server;

/// <summary>A player's request to the team.</summary>
public sealed record Wish(Item Item, int Required, DateTime AskedAt)
{
    public List<long> Helpers { get; init; } = [];

    /// <summary>How many helps the player has been told of. The game takes as many lives as it has seen, and no more.</summary>
    public int Seen { get; set; }

    public int Received { get; set; }

    public bool IsMet => Helpers.Count >= Required;

    /// <summary>Lives are handed over as they come, all else when it is whole.</summary>
    public bool ComesInPieces => Item.Id == ProductId.ExtraEnergy;

    public void Help(long friend)
    {
        if (!IsMet && !Helpers.Contains(friend)) Helpers.Add(friend);
    }
}
