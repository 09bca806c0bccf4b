/*
 * Turns pointer, selection and typing events into edits of a TextCursor, which holds the text, the
 * cursor's place and the selection; the Text and the placeholder only mirror it. Writing begins in
 * OnSelect and ends in OnDeselect, and between them OnTyping hands letters to Insert and keys to
 * Press. A changed text goes through Changed, which refreshes the display before it calls
 * OnValueChanged, while a mere move of the cursor needs only ShowCursor. Awake finds the Text if
 * none is set and creates the caret.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>A line that the player writes in.</summary>
public sealed class InputField : Control, IPotentialDragHandler, IDragHandler, ITypingHandler
{
    private const KeyModifiers Command = KeyModifiers.Control | KeyModifiers.Command;

    private readonly TextCursor cursor = new();
    private CaretGraphic? caret;
    /// <summary>
    /// The text as it was when writing began; Escape puts it back.
    /// </summary>
    private string before = "";

    /// <summary>Shows what was written.</summary>
    public Text? TextComponent;

    /// <summary>Seen while nothing is written.</summary>
    public SceneObject? Placeholder;

    public Action<string>? OnValueChanged;

    /// <summary>The player is done: Enter, or a click elsewhere. Escape brings the former text back.</summary>
    public Action<string>? OnEndEdit;

    /// <summary>The player has pressed Enter. It comes after <see cref="OnEndEdit"/>.</summary>
    public Action<string>? OnSubmitted;

    /// <summary>Which characters can be written; without it, all.</summary>
    public Func<char, bool>? Accepts;

    public string Value
    {
        get => cursor.Text;
        set
        {
            // An equal text leaves cursor and selection alone and calls nobody; a different one
            // raises OnValueChanged even when a program sets it.
            if (cursor.Text == value) return;
            cursor.Reset(value);
            Changed();
        }
    }

    /// <summary>Most characters. What a program sets may be longer.</summary>
    public int CharacterLimit
    {
        get => cursor.Limit;
        set => cursor.Limit = value;
    }

    [NotCopied]
    public bool IsWriting { get; private set; }

    internal (int Start, int End) Selection => (cursor.SelectionStart, cursor.SelectionEnd);

    internal int CursorIndex => cursor.Index;

    public void OnPotentialDrag(PointerEventData eventData) => eventData.UseDragThreshold = false;

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        if (eventData.Button != 0 || !IsInteractable) return;
        int index = IndexAt(eventData);
        if (eventData.ClickCount == 2) cursor.SelectWord(index);
        else if (eventData.ClickCount > 2) cursor.SelectAll();
        else cursor.MoveTo(index, select: false);
        ShowCursor();
    }

    public void OnDrag(PointerEventData eventData)
    {
        // After a double or triple click a drag is ignored, so the selected word or line stays
        // selected.
        if (!IsWriting || eventData.Button != 0 || eventData.ClickCount > 1) return;
        cursor.MoveTo(IndexAt(eventData), select: true);
        ShowCursor();
    }

    public override void OnSelect()
    {
        if (!IsInteractable) return;
        (IsWriting, before) = (true, cursor.Text);
        if (EventSystem.Current is { ShowsSelection: true }) cursor.SelectAll();
        ShowCursor();
    }

    public override void OnDeselect()
    {
        if (!IsWriting) return;
        // Cleared before the callback, so that a handler which causes another deselect does not
        // get OnEndEdit twice.
        IsWriting = false;
        OnEndEdit?.Invoke(cursor.Text);
    }

    public void OnTyping(IReadOnlyList<InputEvent> typed)
    {
        if (!IsInteractable) return;
        string former = cursor.Text;
        // Events left in the batch are dropped once writing has ended.
        for (int i = 0; i < typed.Count && IsWriting; i++)
        {
            if (typed[i].Kind == InputKind.Text) Insert(typed[i].Text!);
            else Press(typed[i]);
        }
        ShowCursor();
        // One call for the whole batch, and none if the text ends up as it began. OnSubmitted is
        // raised inside the loop, so it comes before this.
        if (cursor.Text != former) Changed();
    }

    protected override void Awake()
    {
        if (!TextComponent.IsAlive()) TextComponent = GetComponentInChildren<Text>(includeInactive: true);
        if (!TextComponent.IsAlive()) return;
        TextComponent.Shrinks = false;
        // A value set before Awake wins over the text already in the component. Taking over the
        // latter does not raise OnValueChanged.
        if (cursor.Text.Length == 0 && TextComponent.Value.Length > 0) cursor.Reset(TextComponent.Value);
        caret = CaretGraphic.Under(this, TextComponent);
        ShowText();
    }

    private void Insert(string text)
    {
        if (Accepts is { } accepts) text = string.Concat(text.Where(accepts));
        // The filter has seen the raw characters: a line break that it refuses is gone, one that
        // it accepts becomes a space here, which keeps the text on one line.
        cursor.Insert(text.ReplaceLineEndings(" "));
    }

    private void Press(in InputEvent key)
    {
        // A combination that PressCommand does not know goes on to the switch, with its modifiers.
        if ((key.Modifiers & Command) != 0 && PressCommand(key.Key)) return;
        switch (key.Key)
        {
            case KeyCode.Return when !key.IsRepeat:
                EventSystem.Current?.Select(null);
                OnSubmitted?.Invoke(cursor.Text);
                break;
            case KeyCode.Escape:
                // Has to come before the deselect, so that OnEndEdit reports the former text and
                // not the abandoned one.
                cursor.Reset(before);
                EventSystem.Current?.Select(null);
                break;
            default:
                cursor.Apply(key.Key, key.Modifiers);
                break;
        }
    }

    private bool PressCommand(KeyCode key)
    {
        switch (key)
        {
            case KeyCode.A:
                cursor.SelectAll();
                return true;
            case KeyCode.C or KeyCode.X:
                // With nothing selected the clipboard keeps what it has.
                if (cursor.Selection.Length > 0) Clipboard.Text = cursor.Selection;
                if (key == KeyCode.X) cursor.Delete();
                return true;
            case KeyCode.V:
                Insert(Clipboard.Text);
                return true;
            default:
                return false;
        }
    }

    private int IndexAt(PointerEventData eventData) =>
        TextComponent.IsAlive() ? TextComponent.SetLetters().FindIndex(eventData.In(TextComponent.RectTransform).X) : 0;

    private void Changed()
    {
        ShowText();
        OnValueChanged?.Invoke(cursor.Text);
    }

    private void ShowText()
    {
        if (TextComponent.IsAlive()) TextComponent.Value = cursor.Text;
        if (Placeholder.IsAlive()) Placeholder.Active = cursor.Text.Length == 0;
        ShowCursor();
    }

    /// <summary>Shifts a text that is longer than the field, so that the cursor stays in sight.</summary>
    private void ShowCursor()
    {
        caret?.Restart();
        if (!TextComponent.IsAlive() || TextComponent.RectTransform.Parent is not RectTransform window) return;
        TextComponent.Value = cursor.Text;
        var rect = TextComponent.RectTransform;
        // With room 100 and a text 250 wide, hidden is 150. A cursor at x = 180 allows shifts from
        // 80 to 180: a shift of 0 becomes 80, which puts the cursor at the right edge, while one
        // of 120 stays. The last clamp, to 0 to 150, keeps the text from leaving a gap at its end.
        float room = rect.Size.X, hidden = Math.Max(0, TextComponent.PreferredWidth - room);
        float x = TextComponent.SetLetters().FindCursor(cursor.Index).X - rect.Rect.X;
        // A field that is filled before it is laid out has no room yet.
        float shift = room > 0 ? Math.Clamp(-rect.AnchoredPosition.X, x - room, x) : 0;
        rect.AnchoredPosition = new Vector2(-Math.Clamp(shift, 0, hidden), rect.AnchoredPosition.Y);
    }
}
