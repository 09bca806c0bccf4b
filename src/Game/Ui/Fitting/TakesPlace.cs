namespace Noxa.Ui;

/// <summary>A part of a popup that would lie across what a level shows there.</summary>
public sealed class TakesPlace : Component
{
    [PerRun] private static readonly List<TakesPlace> there = [];

    public SharedPlace Place;

    public static bool IsTaken(SharedPlace place)
    {
        foreach (var part in there)
            if (part.Place == place) return true;
        return false;
    }

    protected override void OnEnable() => there.Add(this);

    protected override void OnDisable() => there.Remove(this);
}
