namespace Noxa.Ui;

/// <summary>The panel of a popup, with what a popup's code may want to reach.</summary>
public sealed class PopupPanel : Component
{
    /// <summary>On the ribbon; give its numbered places with <see cref="LocalizedTextBase.SetParameter"/>.</summary>
    public LocalizedText? Title;

    public Image? Ribbon;

    public Button? Close;

    public RectTransform RectTransform => (RectTransform)Transform;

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

    /// <summary>Puts the panel's upper edge at a height of the stage, so that it grows downwards with its content.</summary>
    public PopupPanel HangingAt(float top)
    {
        (RectTransform.AnchorMin, RectTransform.AnchorMax, RectTransform.Pivot) = (Corner.Top, Corner.Top, Corner.Top);
        RectTransform.IsFree = true;
        RectTransform.AnchoredPosition = new System.Numerics.Vector2(0, -top);
        return this;
    }

    /// <summary>Covers the screen that the popup lies on.</summary>
    public PopupPanel Behind(params ReadOnlySpan<Node> children)
    {
        var sheet = UiBuilder.Make<CanvasGroup>(PopupMotion.BackdropName).Fill().Containing(children);
        sheet.Transform.SetParent(Transform.Parent, keepWorldPlace: false);
        sheet.Transform.SiblingIndex = Transform.SiblingIndex;
        return this;
    }

    /// <summary>Lets a configurator fill the popup from the action that opens it.</summary>
    public PopupPanel FilledBy(PopupConfigurator configurator)
    {
        Transform.Parent!.SceneObject.Add(configurator);
        return this;
    }

    /// <summary>Things that belong to the popup but stand around its panel, placed on the screen.</summary>
    public PopupPanel Beside(params ReadOnlySpan<Node> children)
    {
        ((RectTransform)Transform.Parent!).Containing(children);
        return this;
    }
}
