namespace Noxa.Switcher.View;

/// <summary>Keeps apart what the rules have counted and what has been seen.</summary>
/// <param name="hits">As the rules count them.</param>
public sealed class HitWatch(Func<int> hits)
{
    public int Shown { get; private set; } = hits();

    public bool IsBehind => hits() != Shown;

    /// <summary>Hits that come together are one.</summary>
    /// <returns>Whether <see cref="Shown"/> has changed.</returns>
    public bool CatchUp()
    {
        bool isNews = IsBehind;
        Shown = hits();
        return isNews;
    }
}
