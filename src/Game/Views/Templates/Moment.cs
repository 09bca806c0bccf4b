namespace Noxa.Switcher.View;

/// <summary>When an element may be heard; content/data/voices.json says what each means.</summary>
public enum Moment
{
    Hit,
    Charge,
    Fill,
    Give,
    Land,
    Move,
    Take,
    Eat,
    Leave,
}
