namespace Noxa.Ui;

/// <summary>An edge of the screen where a level has its own things and some popups theirs.</summary>
public enum SharedPlace { Top, Bottom }
