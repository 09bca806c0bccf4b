namespace Noxa.Switcher.View;

/// <summary>
/// What a collector has been sent and what has arrived. The rules count a piece before it sets off; the screen counts it when it lands.
/// </summary>
public sealed class Intake
{
    /// <summary>Announced, and not here yet.</summary>
    public int Awaited { get; private set; }

    /// <summary>All that have landed; a piece with a number stands for that many.</summary>
    public int Arrived { get; private set; }

    /// <summary>Pieces are on their way: the board has to wait.</summary>
    public bool IsBusy => Awaited > 0;

    /// <returns>Whether it is the first of a delivery.</returns>
    public bool Announce() => ++Awaited == 1;

    /// <returns>Whether it was the last of its delivery.</returns>
    public bool Land(SceneObject piece)
    {
        // A piece that another has swallowed on the way flies unseen, and is counted in the other's number.
        if (piece.Active) Arrived += piece.GetComponentInChildren<PillowCounter>()?.CurrentAmount() ?? 1;
        Awaited = Math.Max(0, Awaited - 1);
        return Awaited == 0;
    }
}
