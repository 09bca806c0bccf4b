/*
 * Shows a tooltip only while the flag showTooltip is set. Entering merely notifies the rest
 * tracker; Update asks it each frame and raises the flag once it agrees, while leaving, pressing,
 * stepping back and enabling lower it through Hide.
 */
namespace Noxa.Design;

/// <summary>Explains its widget in one of several ways, by frame, while the pointer rests on it.</summary>
public sealed class TooltipMultiController : PopupFrameCustomizer, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IStepBack
{
    private readonly PointerRest rest = new();
    private bool showTooltip;

    public void OnPointerEnter(PointerEventData eventData) => rest.OnEnter(eventData);

    public void OnPointerExit(PointerEventData eventData) => Hide();

    /// <summary>Who acts knows already.</summary>
    public void OnPointerDown(PointerEventData eventData) => Hide();

    /// <summary>
    /// True tells the caller that the step back was spent on closing the tooltip, false that none
    /// was showing.
    /// </summary>
    public bool StepBack()
    {
        if (!showTooltip) return false;
        Hide();
        return true;
    }

    protected override void UpdateCustom(FrameCustoms fc)
    {
        // While hidden, the customs are not applied, and a frame object that exists already is put
        // to sleep, not destroyed.
        if (showTooltip) base.UpdateCustom(fc);
        else if (fc.SceneObjectInstance.IsAlive()) fc.SceneObjectInstance.Active = false;
    }

    protected override void OnEnable() => Hide();

    protected override void Update()
    {
        if (rest.Asks()) Show(true);
    }

    private void Hide()
    {
        rest.OnLeave();
        Show(false);
    }

    private void Show(bool shown)
    {
        showTooltip = shown;
        UpdateVisibility();
    }
}
