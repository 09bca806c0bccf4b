namespace Noxa.GoldMineFeature;

public partial interface IGoldMine
{
    /// <summary>Lies in the mine.</summary>
    int GoldAvailable { get; }

    /// <summary>What the server has handed out with its last answer.</summary>
    int GoldCollected { get; }

    /// <summary>What the player took last.</summary>
    int LastGoldCollected { get; set; }

    /// <summary>Starts the mine.</summary>
    ProductId WagonProductId { get; }

    /// <summary>The player has not yet been told how to dig the mine out.</summary>
    bool ShouldQueuePopup { get; }

    /// <summary>A mine at work has nothing to say until gold lies ready.</summary>
    bool ShouldShowGoldMinePopup => CurrentState != GoldMineState.Producing || NextGoldTimePassed;

    bool IsAvailable => CurrentState != GoldMineState.NotAvailable;

    /// <summary>Called every frame.</summary>
    /// <returns>Whether gold has come.</returns>
    bool Update();
}
