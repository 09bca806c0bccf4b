namespace Noxa.Switcher;

public enum ElementColor
{
    /// <summary>A request: whoever makes the element chooses a colour.</summary>
    Randomized = -1,
    None = 0,
    Blue = 1,
    Pink = 2,
    Green = 3,
    Red = 4,
    Orange = 5,
    Purple = 6,
}
