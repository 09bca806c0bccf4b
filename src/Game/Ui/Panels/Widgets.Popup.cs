using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>
    /// A popup: a panel with its title on a ribbon and its content in a column. The panel is as high as its content unless it gets a
    /// height, and stands in the middle unless it is placed. Everything else is put around it with <see cref="PopupPanel.Beside"/>.
    /// </summary>
    public static PopupPanel Popup(string title, params ReadOnlySpan<Node> content)
    {
        var ribbon = Picture(Pictures.Interface.Ribbon).Named("Ribbon").Size(672, 140);
        var heading = Say(title, Lettering.OnRibbon).Named("Title").Size(440, 84);
        var column = Make<Stack>("Panel").Width(656).With(SoftShadow()).With(new Image { Sprite = Sprite(Pictures.Interface.Panel) })
            .Padding(new Padding(40, 96, 40, 40));
        (column.IsColumn, column.Gap, column.Align, column.RectTransform.Vertical) = (true, 24, Align.Spread, Sizing.Hug);
        column.Containing(content).Containing(ribbon.Containing(heading.At(Corner.Middle, 0, -10)).At(Corner.Top, 0, -2));

        var panel = column.SceneObject.Add<PopupPanel>();
        (panel.Title, panel.Ribbon) = (heading.GetComponent<LocalizedText>()!, ribbon);
        var veil = Area(Palette.Veil).Named("Veil").With(new WindowCover());
        veil.RaycastTarget = true;
        Make<PopupMotion>("Popup").Fill().With(new PopupIdentifier()).With(new CanvasGroup()).Containing(veil, panel);
        return panel;
    }
}
