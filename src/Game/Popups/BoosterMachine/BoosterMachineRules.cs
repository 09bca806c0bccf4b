/*
 * Adds a tooltip with the machine's rules to its picture. ExplainedAsMachine lays out one column
 * for each window and gives them, with a template, to SpecialBoosterLevelPopupTutorial;
 * MakeBooster builds the widget behind that template.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Says how the booster machine works, and what each of its windows may bring.</summary>
internal static class BoosterMachineRules
{
    /// <summary>
    /// Has to agree with the number of windows that BoosterMachinePanel.Machine makes.
    /// </summary>
    private const int Windows = 3;
    private const float Size = 66;

    private static readonly Template Booster = new("Booster", MakeBooster);

    /// <summary>Appears while the pointer is over the widget.</summary>
    public static Image ExplainedAsMachine(this Image machine)
    {
        // Stored as an array, so that the row and the tutorial get the same columns; a lazy query
        // would make new ones at each pass.
        Stack[] columns = [.. Enumerable.Range(0, Windows).Select(_ => Column(6).Align(Align.Center).Padding((16, 12)))];
        var slots = Row(12, [.. columns.Select(column => (Node)column.With(Backing()))]).Named("Windows").With(
            new SpecialBoosterLevelPopupTutorial
            {
                SpecialBoosterTemplate = Booster, Columns = Array.ConvertAll(columns, column => column.RectTransform),
            });
        var tip = Tip(TooltipConfigurator.Orientation.Top, Say("popup.machine.rules", Lettering.Plain with { Size = 26 }), slots);
        // The tooltip depends on the pointer being noticed over the picture.
        machine.RaycastTarget = true;
        return machine.Containing(tip).With(new TooltipController { TooltipObject = tip.SceneObject });
    }

    /// <summary>
    /// A new image for each call, since each column wears its own.
    /// </summary>
    private static Image Backing() => new() { Sprite = Art.Find(Pictures.Interface.Rounded), Color = Palette.Veil };

    /// <summary>One that is still locked says from which level on it can come.</summary>
    private static SceneObject MakeBooster()
    {
        var closed = Picture(Pictures.Interface.Lock, 30).At(Corner.TopRight, 0, 12);
        var level = Say("popup.level_start.header", Lettering.OnViolet with { Size = 20 }, "").Named("Unlocks").At(Corner.Bottom, 0, -6);
        // The icon gets a holder of its own because the spawner destroys all the holder's children
        // before it shows another; lock and level lie outside and survive.
        var holder = Make<RectTransform>("Picture").Fill();
        var booster = Make<SpecialBoosterElementSpawner>("Booster").Size(Size, Size).Containing(holder, closed, level);
        (booster.IconHolder, booster.Locked, booster.LockedText) =
            (holder.SceneObject, [closed.SceneObject], level.GetComponent<LocalizedText>());
        return booster.SceneObject;
    }
}
