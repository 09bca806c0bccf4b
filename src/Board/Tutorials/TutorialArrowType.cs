namespace Noxa.Switcher;

/// <summary>Pointers that a tutorial draws beside or over a cell. The numbers stand in the scripts.</summary>
public enum TutorialArrowType
{
    None = 0,
    ArrowTop = 1,
    ArrowRight = 2,
    ArrowBottom = 3,
    ArrowLeft = 4,
    BracketTop = 5,
    BracketRight = 6,
    BracketBottom = 7,
    BracketLeft = 8,
    BracketWithArrowTop = 9,
    BracketWithArrowRight = 10,
    BracketWithArrowBottom = 11,
    BracketWithArrowLeft = 12,
    CurvedArrowRight = 13,
    CurvedArrowLeft = 14,
    HighlightBorder = 15,
    LongArrowTop = 16,
    LongArrowRight = 17,
    LongArrowBottom = 18,
    LongArrowLeft = 19,
    CurvedLongArrowLeft = 20,
    CurvedLongArrowRight = 21,
    YellowArrowTop = 22,
    YellowArrowDown = 23,
    YellowArrowLeft = 24,
    YellowArrowRight = 25,
}
