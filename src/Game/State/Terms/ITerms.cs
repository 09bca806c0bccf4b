namespace Noxa;

/// <summary>The terms of use, which every player accepts once.</summary>
public interface ITerms
{
    bool PlayerActionNeeded();

    /// <summary>The player has accepted an earlier version of them.</summary>
    bool HaveChanged { get; }

    /// <summary>Lets an action run next.</summary>
    void QueueAction(FlowAction action);

    void AcceptTerms();

    /// <summary>Reports what the player does with the terms.</summary>
    void TrackStatus(string status);
}
