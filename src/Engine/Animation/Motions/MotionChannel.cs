namespace Noxa.Engine;

/// <summary>What a track changes of its part.</summary>
public enum MotionChannel : byte
{
    /// <summary>Right and up, in hundredths of the drawing's shorter side.</summary>
    Move,

    /// <summary>Degrees around the joint, counter-clockwise.</summary>
    Turn,

    /// <summary>Degrees around the part's own middle, wherever its joint is: wheels and stars.</summary>
    Spin,

    /// <summary>One factor, or one across and one upwards.</summary>
    Scale,

    /// <summary>Degrees by which the upright edges lean to the left; the joint stays.</summary>
    Lean,

    /// <summary>From 0 to 1: squeezed together to a line through its middle, as eyes are.</summary>
    Shut,
    Alpha,

    /// <summary>Multiplies the colours.</summary>
    Tint,

    /// <summary>From 0 to 1: white light on top.</summary>
    Flash,

    /// <summary>From 0 to 1: how much of a gauge is seen.</summary>
    Fill,

    /// <summary>Shown or not; on a family such as "stage", which of its parts is shown.</summary>
    Show,
}
