using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    private const float SmallestTarget = 80;

    /// <summary>The green button that moves the player on: one on each screen. Enter presses it too.</summary>
    /// <param name="before">Stands before its words.</param>
    public static Button MainButton(string key, float size = 56, params ReadOnlySpan<Node> before)
    {
        var button = Push(ButtonLook.Go, [.. before, Say(key, ButtonLook.Go.Lettering with { Size = size })]).Named(key)
            .Key(KeyCode.Return);
        button.GetComponent<PressMotion>()!.Breathes = true;
        return button;
    }

    /// <summary>A green button with a price.</summary>
    public static Button PriceButton(params ReadOnlySpan<Node> content) => Push(ButtonLook.Go, content);

    /// <summary>A blue button: an alternative.</summary>
    public static Button BlueButton(params ReadOnlySpan<Node> content) => Push(ButtonLook.Other, content);

    /// <summary>A lilac button: a way out or aside.</summary>
    public static Button PlainButton(string key, float size = 38) =>
        Push(ButtonLook.Plain, Say(key, ButtonLook.Plain.Lettering with { Size = size })).Named(key);

    /// <summary>Escape presses it too.</summary>
    public static Button CloseButton() => Touchable(Picture(Pictures.Interface.Close, 88)).Named("Close").Key(KeyCode.Escape);

    public static Button RoundButton(Image picture, float size = 104) =>
        Touchable(Picture(Pictures.Interface.Slot, size).Containing(picture)).With(new UIButtonScaler());

    /// <summary>Says yes or no to something.</summary>
    public static Toggle Switch(bool isOn = false)
    {
        var toggle = Make<Toggle>("Switch").Size(128, 72).With(new PressMotion());
        var (on, off) = (Picture(Pictures.Interface.ToggleOn).Fill(), Picture(Pictures.Interface.ToggleOff).Fill());
        (toggle.OnLook, toggle.OffLook, toggle.IsOn, toggle.TouchMargin) = (on.SceneObject, off.SceneObject, isOn, MarginFor(72));
        return toggle.Containing(on, off);
    }

    /// <summary>Makes a picture a button that moves under the finger.</summary>
    public static Button Touchable(Image picture)
    {
        var size = picture.RectTransform.SizeDelta;
        picture.With(new PressMotion());
        return picture.SceneObject.Add<Button>(it => it.TouchMargin = MarginFor(Math.Min(size.X, size.Y)));
    }

    /// <summary>What a small control needs around it to be easy to hit.</summary>
    private static float MarginFor(float size) => Math.Max(0, (SmallestTarget - size) / 2);

    private static Button Push(ButtonLook look, params ReadOnlySpan<Node> content) =>
        Raised(look, content).Named("Button").SceneObject.Add<Button>();

    /// <summary>What can be pressed in, and looks like it.</summary>
    private static Image Raised(ButtonLook look, params ReadOnlySpan<Node> content)
    {
        var face = Plate(look.Face).Named("Face").Containing(Row(12, content).Fill(new Padding(24, 0, 24, 8)));
        return Plate(Pictures.Interface.ButtonFrame).Height(96)
            .Color(look.Frame)
            .With(SoftShadow())
            .With(new PressMotion { Face = face.RectTransform })
            .Containing(face);
    }
}
