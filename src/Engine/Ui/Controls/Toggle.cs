namespace Noxa.Engine;

/// <summary>Is on or off and changes with each click. In a <see cref="ToggleGroup"/> only one is on.</summary>
public class Toggle : Control, IPointerClickHandler, ISubmitHandler
{
    private bool isOn;

    public Action<bool>? OnValueChanged;

    /// <summary>Shown while it is on.</summary>
    public SceneObject? OnLook;

    /// <summary>Shown while it is off.</summary>
    public SceneObject? OffLook;

    public ToggleGroup? Group;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetWithoutNotice(value);
            if (value) Group?.SwitchOffOthers(this);
            OnValueChanged?.Invoke(value);
        }
    }

    public void SetWithoutNotice(bool value)
    {
        isOn = value;
        ShowState();
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (eventData.Button == 0) OnSubmit();
    }

    public void OnSubmit()
    {
        if (!IsInteractable || (isOn && Group.IsAlive())) return;
        IsOn = !isOn;
        ControlSounds.Play(this, isOn ? ControlSound.SwitchedOn : ControlSound.SwitchedOff);
    }

    protected override void Awake() => ShowState();

    private void ShowState()
    {
        if (OnLook.IsAlive()) OnLook.Active = isOn;
        if (OffLook.IsAlive()) OffLook.Active = !isOn;
    }
}
