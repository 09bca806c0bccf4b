namespace Noxa.Ui;

/// <summary>The game's colours. Green moves the player on, blue is an alternative, lilac a way out, red only badges and closing.</summary>
public static class Palette
{
    public static readonly Color Ink = Color.Parse("#4A2F9A");
    public static readonly Color Caption = Color.Parse("#7A4FC8");
    public static readonly Color Violet = Color.Parse("#7B55DE");
    public static readonly Color Board = Color.Parse("#262C68");
    public static readonly Color Cell = Color.Parse("#44539F");
    public static readonly Color Panel = Color.Parse("#FFF6E6");
    public static readonly Color Inset = Color.Parse("#FFE9CC");
    public static readonly Color Ribbon = Color.Parse("#FF7DBB");
    public static readonly Color Go = Color.Parse("#5ED34E");
    public static readonly Color Gold = Color.Parse("#FFC531");
    public static readonly Color Score = Color.Parse("#F5731A");
    public static readonly Color Alarm = Color.Parse("#D42A4A");
    public static readonly Color Bargain = Color.Parse("#B8338F");
    public static readonly Color Veil = Color.Parse("#1C0E52A8");

    /// <summary>Outlines of writing on coloured ground, and the frames of buttons.</summary>
    public static readonly Color DeepGreen = Color.Parse("#0E6B47");
    public static readonly Color DeepBlue = Color.Parse("#163A9A");
    public static readonly Color DeepLilac = Color.Parse("#5A46A8");
    public static readonly Color DeepPink = Color.Parse("#8A1A5A");
    public static readonly Color DeepViolet = Color.Parse("#2E1C74");
    public static readonly Color DeepGold = Color.Parse("#7A3A0A");
}
