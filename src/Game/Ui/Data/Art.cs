namespace Noxa.Ui;

/// <summary>Pictures as data names them: "interface/heart", or "board/feather#red" for a coloured one.</summary>
public static class Art
{
    public static Sprite Find(string name)
    {
        var (id, colour) = name.Split('#') is [var plain, var tint] ? (plain, tint) : (name, "");
        var drawing = Drawing.Get(id);
        return drawing.Whole(drawing.Data.FindTint(colour));
    }
}
