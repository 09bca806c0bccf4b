namespace Noxa.Server;

/// <summary>A section of the scenario that holds for players who have come far enough.</summary>
public abstract record Plan
{
    public int FromLevel { get; init; }
}
