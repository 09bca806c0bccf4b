namespace Noxa.Ui;

/// <summary>The panel of a popup, with what a popup's code may want to reach.</summary>
public sealed class PopupPanel : Component
{
    /// <summary>On the ribbon; give its numbered places with <see cref="LocalizedTextBase.SetParameter"/>.</summary>
    public LocalizedText? Title;

    public Image? Ribbon;

    public Button? Close;

    /// <summary>Gets a close button at its corner.</summary>
    public PopupPanel Closable() => 
        this.Containing(Close = Widgets.CloseButton().At(Corner.TopRight, -20, -28).With(new CloseButtonConfigurator()));

    /// <summary>Where the content begins, for popups that write something right below the ribbon.</summary>
    public PopupPanel Padding(float top)
    {
        var column = GetComponent<Stack>()!;
        column.Padding = column.Padding with { Top = top };
        return this;
    }

    /// <summary>Things that belong to the popup but stand around its panel, placed on the screen.</summary>
    public PopupPanel Beside(params ReadOnlySpan<Node> children)
    {
        ((RectTransform)Transform.Parent!).Containing(children);
        return this;
    }
}
