using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>Two kinds that stand in one level, two of each; the first is the goal.</summary>
/// <param name="Cover">Lies over the first kind; None for nothing.</param>
/// <param name="IsAlone">Nothing stands there that they need: their author has forgotten it.</param>
public readonly record struct Meeting(ElementType Goal, ElementType Other, ElementType Cover, bool IsAlone = false)
{
    public override string ToString()
    {
        string company = IsAlone ? " alone" : Other == Goal ? "" : $" beside {Other}";
        return $"{Goal}{company}{(Cover == ElementType.None ? "" : $" under {Cover}")}";
    }
}
