namespace Noxa.Switcher;

/// <summary>One step of a tutorial. Each type reads only some of the details.</summary>
public sealed record TutorialStep(TutorialStepType Type)
{
    /// <summary>Cells in a row of a mask.</summary>
    public const int MaskWidth = 9;

    /// <summary>Which frame of the overlay is shown.</summary>
    public int FrameIndex { get; init; }

    /// <summary>The swap that is wanted; an empty one lets the player choose.</summary>
    public Move Move { get; init; } = new(default, default);

    public BoosterType Booster { get; init; }

    public ElementType Element { get; init; }

    public int Product { get; init; }

    public int MovesLeft { get; init; }

    /// <summary>The cells that stay bright, row by row; null leaves all in the shadow.</summary>
    public bool[]? Mask { get; init; }

    public IReadOnlyList<TutorialArrow> Arrows { get; init; } = [];

    public Position Position { get; init; } = Position.INVALID;

    /// <summary>Whether a pressed button hides the frame.</summary>
    public bool HideFrame { get; init; }
}
