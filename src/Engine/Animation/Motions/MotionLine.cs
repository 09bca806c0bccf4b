namespace Noxa.Engine;

/// <summary>
/// A line of a motion: parts by name, a property and its keys. <see cref="Choices"/> name the members that a family shows.
/// </summary>
internal sealed record MotionLine(int Number, string[] Targets, MotionChannel Channel, MotionKey[] Keys, string[]? Choices, float Lag);
