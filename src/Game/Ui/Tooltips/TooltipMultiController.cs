namespace Noxa.Design;

/// <summary>Explains its widget in one of several ways, by frame, while the pointer is over it.</summary>
public sealed class TooltipMultiController : PopupFrameCustomizer, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler
{
    private bool showTooltip;

    public void OnPointerEnter(PointerEventData eventData) => Show(true);

    public void OnPointerExit(PointerEventData eventData) => Show(false);

    /// <summary>Who acts knows already.</summary>
    public void OnPointerDown(PointerEventData eventData) => Show(false);

    protected override void UpdateCustom(FrameCustoms fc)
    {
        if (showTooltip) base.UpdateCustom(fc);
        else if (fc.SceneObjectInstance.IsAlive()) fc.SceneObjectInstance.Active = false;
    }

    protected override void OnEnable() => Show(false);

    private void Show(bool shown)
    {
        showTooltip = shown;
        UpdateVisibility();
    }
}
