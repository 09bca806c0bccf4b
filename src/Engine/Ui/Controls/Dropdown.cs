namespace Noxa.Engine;

/// <summary>Shows one of several texts; a click opens the list of all.</summary>
public sealed class Dropdown : Control, IPointerClickHandler, ISubmitHandler
{
    private SceneObject? list;
    private int value;

    public List<string> Options = [];

    /// <summary>Shows the chosen option.</summary>
    public Text? Caption;

    /// <summary>Makes the open list. It calls the action with the index that the player chooses, or −1 to leave all as it is.</summary>
    public Func<Dropdown, Action<int>, SceneObject>? MakeList;

    public Action<int>? OnValueChanged;

    /// <summary>Index of the chosen option.</summary>
    public int Value
    {
        get => value;
        set
        {
            int next = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
            bool changed = next != this.value;
            this.value = next;
            ShowValue();
            if (changed) OnValueChanged?.Invoke(next);
        }
    }

    public bool IsOpen => list.IsAlive();

    /// <summary>Puts other options in place of the former ones; the choice stays where it was, as far as it can.</summary>
    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        ShowValue();
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (eventData.Button == 0) OnSubmit();
    }

    public void OnSubmit()
    {
        if (!IsInteractable || IsOpen || MakeList is null) return;
        ControlSounds.Play(this, ControlSound.Released);
        list = MakeList(this, Choose);
    }

    public void Close()
    {
        if (list.IsAlive()) list.Destroy();
        list = null;
    }

    protected override void Awake() => ShowValue();

    /// <summary>The list covers whatever else has that key.</summary>
    protected override void Update()
    {
        if (IsOpen && EventSystem.Current?.Source?.GetKeyUp(KeyCode.Escape) == true) Close();
    }

    protected override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    private void Choose(int index)
    {
        Close();
        if (index >= 0) Value = index;
    }

    private void ShowValue()
    {
        if (Caption.IsAlive()) Caption.Value = value < Options.Count ? Options[value] : "";
    }
}
