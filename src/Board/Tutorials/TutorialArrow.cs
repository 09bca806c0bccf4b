namespace Noxa.Switcher;

public enum TutorialArrowPlatform
{
    All = 0,
    Web = 1,
    Mobile = 2,
}

/// <summary>A pointer that a tutorial draws on the board.</summary>
/// <param name="Position">The cell that it points at.</param>
/// <param name="Type">How it looks and where it stands.</param>
/// <param name="Platform">Where it is shown at all.</param>
/// <param name="LengthInFields">How many cells a long arrow covers.</param>
public sealed record TutorialArrow(
    Position Position, TutorialArrowType Type, TutorialArrowPlatform Platform = TutorialArrowPlatform.All, int LengthInFields = 1);
