namespace Noxa.Engine;

/// <summary>Places in a frame where the engine's systems hook in; the components' own calls and the routines run between them.</summary>
public enum FramePhase
{
    /// <summary>Input events become presses, clicks and drags; calls from other threads arrive.</summary>
    Input,

    /// <summary>After updates and routines: animators, skeletons, particles.</summary>
    Animation,

    /// <summary>After late updates, when everything destroyed is gone.</summary>
    Layout,
    Render,
}
