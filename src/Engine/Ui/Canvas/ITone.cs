namespace Noxa.Engine;

/// <summary>A component that colours its own object and everything below it.</summary>
public interface ITone
{
    /// <summary>From 0, full colours, to 1, grey.</summary>
    float Grey { get; }

    /// <summary>How much white is added, from 0 to 1.</summary>
    float Glow { get; }
}
