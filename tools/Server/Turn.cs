namespace Noxa.Server;

/// <summary>Whose popup comes first when several have something to tell.</summary>
public enum Turn
{
    /// <summary>A reward, or the end of what the player has taken part in. It always comes, and nothing new beside it.</summary>
    Earned,
    Opening,
    Company,
    Gift,
    Offer,
}
