namespace Noxa.Engine;

/// <summary>A level from 0 to 1 that moves evenly.</summary>
internal struct Fader()
{
    public float Level { get; private set; } = 1;

    /// <param name="fullWay">Seconds from 0 to 1.</param>
    public void MoveTowards(float wanted, float fullWay, float seconds)
    {
        float step = seconds / fullWay;
        Level = Level < wanted ? Math.Min(wanted, Level + step) : Math.Max(wanted, Level - step);
    }
}
