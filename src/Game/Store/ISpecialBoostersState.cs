namespace Noxa;

/// <summary>The booster machine.</summary>
public partial interface ISpecialBoostersState
{
    bool IsEnabled { get; }

    /// <summary>Starts bought and not yet used.</summary>
    int JustBoughtBM { get; set; }

    bool JustRestored { get; set; }

    /// <summary>The server sets the machine up.</summary>
    void UpdateData(Backend.Events.SpecialBoostersEvent setup);

    /// <summary>The server of a browser build runs the machine itself.</summary>
    void SetupFromBackend(Backend.Internal.SpecialBoostersDto data);

    void Collect(int diamonds, bool resetNextRecharge);

    /// <summary>Runs the machine for a time.</summary>
    void SetupTimeBM(int seconds);

    /// <summary>The server no longer mentions the machine: it stops with the next lost level.</summary>
    void StopOnNextLoss();
}
