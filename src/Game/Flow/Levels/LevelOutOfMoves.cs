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

    public override void Start()
    {
        if (Game.instance?.IsEndSwipeBought() == true) State = ActionState.Ended;
        else base.Start();
    }
}
