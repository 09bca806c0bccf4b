namespace Noxa.Engine;

/// <summary>Something that a motion tells its listeners when it gets there.</summary>
public readonly record struct MotionCue(float Time, string Name);
