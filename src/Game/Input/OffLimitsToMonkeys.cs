namespace Noxa;

/// <summary>No monkey presses this or anything on it, as that would end its work or the player's account.</summary>
public sealed class OffLimitsToMonkeys : Component;
