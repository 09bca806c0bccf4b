/*
 * Supplies the building blocks of the debug panels and the common handling of their errors.
 * Section creates a tool and sets its controls in a titled column; Deed, Drastic and Flag wrap
 * their handlers in Try, which turns an exception into a message for the tester. Tools can
 * therefore simply throw, through Need, Number or a DebugRefusal of their own. ClosePanel ends the
 * panel a tool stands on and may queue what comes next.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>What the debug tools are made of. Their words are English, and stand outside the translations.</summary>
public static class DebugWidgets
{
    private const float LineHeight = 64;

    /// <summary>
    /// Furnish runs before With puts the tool on its column, so a tool can't look for its parents
    /// or neighbours there.
    /// </summary>
    public static Stack Section<T>(string title) where T : Component, IDebugSection, new()
    {
        var tool = new T();
        return Column(10, Heading(title)).Named(title).Containing(tool.Furnish()).With(tool);
    }

    public static Text Heading(string text) => Write(text, Lettering.Label with { Size = 32 }).Left().FillWidth();

    public static Text Note(string text = "") => Write(text, Lettering.Caption with { Size = 24 }).Left().Wrap().FillWidth();

    public static Image Plate(Color color) => Area(Art.Find(Pictures.Interface.Rounded), color);

    /// <summary>
    /// The button has no DebugAction, as its work is in the click handler; without HideOnNoAction
    /// off, DebugButton would hide it.
    /// </summary>
    public static Button Deed(string label, Action deed) =>
        Key(label, new DebugButton { Group = DebugButton.DebugButtonGroup.INFO, HideOnNoAction = false }).Does(() => Try(deed));

    /// <summary>A deed that ends the game or takes it out of the tester's hands. It wants a second click.</summary>
    public static Button Drastic(string label, Action deed)
    {
        const double SecondsToConfirm = 3;
        double armedUntil = double.NegativeInfinity;
        var look = new DebugButton { Group = DebugButton.DebugButtonGroup.INVENTORY, HideOnNoAction = false, IsDrastic = true };
        return Key(label, look).Does(() =>
        {
            // A first click at 10.0 s arms the button until 13.0 s. A second at 12.0 s runs the
            // deed and disarms it, while one at 14.0 s only asks again.
            bool isSure = Time.UnscaledNow <= armedUntil;
            armedUntil = isSure ? double.NegativeInfinity : Time.UnscaledNow + SecondsToConfirm;
            if (isSure) Try(deed);
            else Report($"{label}? Click again.");
        });
    }

    /// <summary>
    /// The label is also the object's name, by which DebugTour finds and presses the button, so two
    /// equal labels on a panel can't be told apart. The white plate supplies the Image that the
    /// look then colours.
    /// </summary>
    public static Button Key(string label, DebugButton look) =>
        Plate(Color.White).Named(label).Height(LineHeight).Containing(Write(label, Lettering.Plain with { Size = 26 }).Fill((10, 0)))
            .With(new PressMotion()).With(look).SceneObject.Add<Button>();

    public static Grid Deeds(params ReadOnlySpan<Node> buttons) => Grid(2, 10, buttons);

    public static InputField Entry(string value = "")
    {
        var text = Write(value, Lettering.Label with { Size = 28 }).Left().Fill();
        var field = Plate(Color.White).Named("Field").Height(LineHeight)
            .Containing(UiBuilder.Layers(text).Fill((16, 4)).With(new Mask())).SceneObject.Add<InputField>();
        (field.TextComponent, field.Value) = (text, value);
        return field;
    }

    public static Dropdown Pick(params IEnumerable<string> options)
    {
        var choice = Widgets.Choice(options).Height(LineHeight);
        choice.GetComponent<Image>()!.Sprite = Art.Find(Pictures.Interface.Rounded);
        return choice;
    }

    /// <summary>
    /// Renames the control to its label, replacing a general name such as "Field".
    /// </summary>
    public static Stack Labelled(string label, Component control) => Row(10, Note(label), control.Named(label).Width(340));

    public static Stack Flag(string label, Toggle toggle, Action<bool>? changed = null)
    {
        // Added to the toggle's handlers rather than replacing them.
        if (changed is not null) toggle.OnValueChanged += isOn => Try(() => changed(isOn));
        return Row(10, Note(label), toggle.Named(label).Size(114, LineHeight));
    }

    /// <exception cref="DebugRefusal">The service is absent.</exception>
    public static T Need<T>(T? service, [CallerArgumentExpression(nameof(service))] string name = "") where T : class =>
        service ?? throw new DebugRefusal($"This game has no {name.Split('.')[0]}.");

    /// <exception cref="DebugRefusal">The setting is empty.</exception>
    public static string NeedAddress(string key) =>
        Config.instance?.GetString(key) is { Length: > 0 } address ? address : throw new DebugRefusal($"The setting {key} is empty.");

    /// <summary>
    /// Throws on empty, non-numeric or too large text and leaves the message to Try. A minus sign
    /// is accepted.
    /// </summary>
    public static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static int Number(InputField field) => Number(field.Value);

    /// <summary>
    /// Without a debug view the text is dropped silently.
    /// </summary>
    public static void Report(string text) => DebugViewRoot.instance?.Report(text);

    /// <returns>Whether it has worked; if not, the tester has been told why.</returns>
    public static bool Try(Action deed)
    {
        try
        {
            deed();
            return true;
        }
        catch (Exception error)
        {
            if (error is not DebugRefusal) Logger.LogException(error);
            Report(error.Message);
            return false;
        }
    }

    /// <summary>Nothing that waits in the flow can begin while a panel is open.</summary>
    public static void ClosePanel(this Component tool, FlowAction? next = null)
    {
        // Closing comes before queueing, as a queued action can't begin while the panel is open.
        // The copy keeps the caller's action unused, so the same button can queue it again.
        tool.GetComponentInParent<PopupIdentifier>()?.Popup?.Close();
        if (next is not null) StateFlow.Flow.instance?.QueueAction(DataAsset.Copy(next));
    }

    /// <summary>
    /// Replaces all children of the list. They are copied to an array first because destroying them
    /// changes the collection being walked, and a lazy sequence of rows is built only after the old
    /// ones are gone.
    /// </summary>
    public static void Refill(this Component list, IEnumerable<Component> rows)
    {
        foreach (var former in list.Transform.Children.ToArray()) former.SceneObject.DestroyImmediate();
        foreach (var row in rows) list.Containing(row);
    }
}
