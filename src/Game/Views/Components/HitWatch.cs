namespace Noxa.Switcher.View;

/// <summary>
/// Tells when hits are to be shown. Gold reaches a cell on screen later than in the rules, so such hits wait for it, but not for ever:
/// boosters and bonuses also hit where no gold is seen to come.
/// </summary>
/// <param name="hits">As the rules count them.</param>
public sealed class HitWatch(Func<int> hits, bool waitsForGold)
{
    private const double Never = double.PositiveInfinity;
    private const float Patience = 1.5f;

    private double dueAt = Never;

    public int Shown { get; private set; } = hits();

    public bool IsBehind => hits() != Shown;

    public void GoldHasCome()
    {
        if (IsBehind) dueAt = Time.Now;
    }

    /// <summary>Once a frame. Hits that come together are one.</summary>
    /// <returns>Whether <see cref="Shown"/> has changed.</returns>
    public bool CatchUp()
    {
        if (!IsBehind) return false;
        if (dueAt == Never) dueAt = Time.Now + (waitsForGold ? Patience : 0);
        if (Time.Now < dueAt) return false;
        (Shown, dueAt) = (hits(), Never);
        return true;
    }
}
