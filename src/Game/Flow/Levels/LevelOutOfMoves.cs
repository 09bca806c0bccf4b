using Noxa.Switcher;

namespace Noxa.StateFlow;

/// <summary>Offers extra moves, once in a level.</summary>
public sealed class LevelOutOfMoves : LevelPopup
{
    public List<ProductId> EndSwipeProductIds = [];
    public List<Requirement> LevelRequirements = [];

    /// <summary>Most of what the level asks for is done.</summary>
    public bool IsClose;

    public bool CanShowReminder;
    public bool CanShowAdButton;

    /// <summary>It comes back after a look into the shop, and is no further chance for an ad.</summary>
    public bool WasShown;

    /// <summary>Number of the offer.</summary>
    public int EndSwipe;

    private static bool IsTaken => Game.instance?.IsEndSwipeBought() == true;

    public override void Start()
    {
        if (IsTaken) State = ActionState.Ended;
        else base.Start();
    }

    /// <summary>The offer stands until the moves are there: a purchase that comes to nothing must not end the level.</summary>
    public override void GotFocus()
    {
        if (IsTaken) Close();
    }
}
