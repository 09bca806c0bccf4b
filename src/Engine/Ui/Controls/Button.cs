namespace Noxa.Engine;

/// <summary>Does something when it is pressed and released again without leaving it.</summary>
public class Button : Control, IPointerClickHandler, ISubmitHandler
{
    public Action? OnClick;

    public virtual void OnPointerClick(PointerEventData eventData)
    {
        if (eventData.Button != 0) return;
        if (Interactable) Click();
        else ControlSounds.Play(this, ControlSound.Refused);
    }

    public virtual void OnSubmit() => Click();

    /// <summary>As if the player had clicked: a button that is switched off does nothing.</summary>
    /// <returns>Whether it did anything.</returns>
    public bool Click()
    {
        if (!IsInteractable) return false;
        ControlSounds.Play(this, ControlSound.Released);
        OnClick?.Invoke();
        return OnClick is not null;
    }

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        if (IsPressed) ControlSounds.Play(this, ControlSound.Pressed);
    }
}
