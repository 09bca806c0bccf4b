namespace Noxa.Internal;

/// <summary>What a recording keeps of the level that is played, so that the same level can be played again.</summary>
public interface IRecordedLevel
{
    int Number { get; }

    string Data { get; }

    int Moves { get; }

    /// <summary>The player has chosen a bonus for the start of the level.</summary>
    bool HasStellarField { get; }

    int RandomSeed { get; set; }
}
