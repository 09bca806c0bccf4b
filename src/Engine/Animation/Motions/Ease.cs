namespace Noxa.Engine;

/// <summary>How a value travels to its next key.</summary>
public enum Ease : byte
{
    /// <summary>Starts and ends gently.</summary>
    Smooth,
    Linear,

    /// <summary>Starts gently, arrives at full speed.</summary>
    In,

    /// <summary>Starts at full speed, arrives gently.</summary>
    Out,

    /// <summary>Shoots a little past its goal.</summary>
    Back,

    /// <summary>Swings around its goal until it rests.</summary>
    Spring,

    /// <summary>Falls on its goal and hops.</summary>
    Bounce,

    /// <summary>Keeps the old value and changes at once.</summary>
    Hold,
}
