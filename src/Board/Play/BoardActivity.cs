namespace Noxa.Switcher;

/// <summary>What a board did in one step.</summary>
public enum BoardActivity
{
    /// <summary>Nothing is left to do: it waits for the player.</summary>
    Settled,

    /// <summary>Pieces fell by one cell, new ones came in.</summary>
    Falling,

    /// <summary>Matches, bonuses or boosters collected something; listeners have heard of it.</summary>
    Collecting,

    /// <summary>Elements acted by themselves: moved, generated, changed.</summary>
    Acting,

    /// <summary>The board had no move and made one.</summary>
    Rescued,

    /// <summary>There is no move and no way to make one.</summary>
    Stuck,
}
