namespace Noxa.Switcher;

/// <summary>Decides when something special falls in from above instead of a plain piece.</summary>
public interface IDrop
{
    /// <summary>One more element is about to fall in; every rule hears of it before any is asked.</summary>
    void Update();

    bool CanDrop();

    ElementType GetDropType();

    ElementColor GetDropColor();

    /// <summary>The player has made a move.</summary>
    void MovesLeft(int moves);

    /// <summary>It asks to be replaced by a rule that delivers what the goals still need.</summary>
    bool ShouldChange();

    void Dropped();
}
