using Noxa.Assets;

namespace Noxa.Ui;

/// <summary>What kind of step a button takes, told by its colour.</summary>
/// <param name="Face">The part that sinks when it is pressed.</param>
/// <param name="Frame">Colour of what the face sinks into.</param>
public sealed record ButtonLook(string Face, Color Frame, TextStyle Lettering)
{
    /// <summary>Moves the player on. One on each screen.</summary>
    public static readonly ButtonLook Go = new(Pictures.Interface.ButtonPrimary, Palette.DeepGreen, Ui.Lettering.OnGreen);

    /// <summary>An alternative.</summary>
    public static readonly ButtonLook Other = new(Pictures.Interface.ButtonBlue, Palette.DeepBlue, Ui.Lettering.OnBlue);

    /// <summary>A way out, or a way aside.</summary>
    public static readonly ButtonLook Plain = new(Pictures.Interface.ButtonPlain, Palette.DeepLilac, Ui.Lettering.Label);
}
