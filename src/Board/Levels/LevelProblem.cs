namespace Noxa.Switcher;

/// <summary>Something wrong with a level: where, what, and what to do about it.</summary>
/// <param name="IsFatal">The level can't be set up; otherwise it can be played, but not as its author meant it.</param>
/// <param name="IsGift">The level is too easy rather than too hard.</param>
public readonly record struct LevelProblem(string Place, string Text, bool IsFatal, bool IsGift = false)
{
    public override string ToString() => $"{Place}: {Text}";
}
