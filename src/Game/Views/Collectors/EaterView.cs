namespace Noxa.Switcher.View;

/// <summary>Opens its mouth when food sets off, and chews when the last bite has arrived.</summary>
public abstract class EaterView : CollectorView
{
    protected static readonly Manners Eating = new() { Opening = "active", Closing = "eat", Repeats = 3, Eats = true };

    /// <summary>Of those that eat all of a kind that the board has.</summary>
    protected static readonly Manners Clearing = Eating with { LeavesChewing = true };

    protected override Manners Manners => BaseElement is DependencyEater ? Clearing : Eating;
}
