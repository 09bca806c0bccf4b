namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Sounds each time it appears.</summary>
    public static T Sounding<T>(this T it, string sound) where T : Component =>
        it.With(new SoundTrigger { OnEnabled = AudioClip.Named(sound) });

    /// <summary>A click lets a copy of the action run next, as soon as nothing else is current.</summary>
    public static Button Queues(this Button it, FlowAction action) => it.With(new ButtonAction { Queues = action });

    /// <summary>A click closes the popup around the button, and lets a copy of the action follow.</summary>
    public static Button ClosesPopup(this Button it, FlowAction? next = null) =>
        it.With(new ButtonAction { ClosesPopup = true, Queues = next });
}
