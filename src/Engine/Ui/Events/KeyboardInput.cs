namespace Noxa.Engine;

/// <summary>
/// Tab walks through the controls in reading order, Enter presses the chosen one or the screen's main button, Escape its way out. Text
/// goes to the field that the player writes in.
/// </summary>
internal sealed class KeyboardInput
{
    /// <summary>Whoever presses Escape again within these seconds hasn't seen yet what the last press has uncovered.</summary>
    private const double RestTime = 0.4;

    private readonly List<(float Row, float X, Control Control)> reachable = [];

    /// <summary>Escape has ended the writing: its release, a moment later, must not leave the screen, too.</summary>
    private bool isEscapeSpent;

    /// <summary>What Escape has gone down on, after a rest.</summary>
    private Control? wayOut;

    private double escapeReleasedAt = double.NegativeInfinity;

    public void Process(EventSystem system, InputSource source)
    {
        var typed = source.Typed;
        var writing = system.WantsText ? system.Selected : null;
        if (writing is not null && typed.Count > 0)
            Events.Send(writing, typed, static (ITypingHandler handler, IReadOnlyList<InputEvent> typed) => handler.OnTyping(typed));
        for (int i = 0; i < typed.Count; i++)
        {
            if (typed[i].Kind != InputKind.KeyPressed) continue;
            if (typed[i] is { Key: KeyCode.Escape, IsRepeat: false })
            {
                isEscapeSpent = writing is not null;
                wayOut = Time.UnscaledNow - escapeReleasedAt < RestTime ? null : FindShortcut(KeyCode.Escape);
            }
            if (typed[i].Key == KeyCode.Tab) Walk(system, (typed[i].Modifiers & KeyModifiers.Shift) != 0 ? -1 : 1);
            else if (writing is null && !typed[i].IsRepeat && typed[i].Key is KeyCode.Return or KeyCode.Space) Submit(system, typed[i].Key);
        }

        // On release, so that whoever looks for the key in the same frame still finds the screen that it closes.
        if (source.GetKeyUp(KeyCode.Escape)) Escape();
    }

    private void Escape()
    {
        escapeReleasedAt = Time.UnscaledNow;
        if (isEscapeSpent || FindShortcut(KeyCode.Escape) is not { } found) return;
        if (!found.IsFinal || ReferenceEquals(found, wayOut)) Press(found.SceneObject);
    }

    private void Walk(EventSystem system, int step)
    {
        FindReachable();
        if (reachable.Count == 0) return;
        int at = reachable.FindIndex(entry => entry.Control.SceneObject == system.Selected);
        at = at < 0 ? (step > 0 ? 0 : reachable.Count - 1) : (at + step + reachable.Count) % reachable.Count;
        system.ShowsSelection = true;
        system.Select(reachable[at].Control.SceneObject);
        reachable.Clear();
    }

    private static void Submit(EventSystem system, KeyCode key)
    {
        if (system.ShowsSelection && system.Selected.IsAlive() && system.Selected.GetComponent<Control>() is not { IsReachable: false })
            Press(system.Selected);
        else if (key == KeyCode.Return) Press(FindShortcut(key)?.SceneObject);
    }

    private static void Press(SceneObject? pressed) => Events.Send(pressed, static (ISubmitHandler handler) => handler.OnSubmit());

    private static Control? FindShortcut(KeyCode key)
    {
        Control? way = null;
        foreach (var control in World.Current.Track<Control>())
        {
            if (control.Shortcut == key && control.IsReachable) return control;
            if (key == KeyCode.Escape && control.IsWayOut && control.IsReachable) way ??= control;
        }
        return way;
    }

    private void FindReachable()
    {
        const float SameRow = 40;
        reachable.Clear();
        foreach (var control in World.Current.Track<Control>())
        {
            if (!control.IsReachable) continue;
            var center = UiSpace.OnStage(control.RectTransform).Center;
            reachable.Add((MathF.Round(-center.Y / SameRow), center.X, control));
        }
        reachable.Sort(static (a, b) => (a.Row, a.X).CompareTo((b.Row, b.X)));
    }
}
