namespace Noxa.Design;

/// <summary>Explains its widget while the pointer rests on it. Widgets that have nothing to say stay silent.</summary>
public class TooltipController : Component, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IStepBack
{
    public SceneObject? TooltipObject;

    /// <summary>Off where fingers, not a pointer, would call it.</summary>
    public bool DisableOnMobile;

    private readonly PointerRest rest = new();

    private static bool HasPointer => Machine.Application.Platform is PlatformKind.Web or PlatformKind.Standalone;

    protected virtual bool HasSomethingToSay
    {
        get
        {
            if (GetComponent<Button>() is { Interactable: false }) return false;
            return GetComponentInChildren<Text>(includeInactive: true) is not { Value: "" };
        }
    }

    public virtual void OnPointerEnter(PointerEventData eventData)
    {
        if (!DisableOnMobile || HasPointer) rest.OnEnter(eventData);
    }

    public virtual void OnPointerExit(PointerEventData eventData) => Hide();

    /// <summary>Who acts knows already.</summary>
    public void OnPointerDown(PointerEventData eventData) => Hide();

    public bool StepBack()
    {
        if (!TooltipObject.IsAlive() || !TooltipObject.Active) return false;
        Hide();
        return true;
    }

    /// <summary>Called each time the widget appears.</summary>
    protected virtual void SelfConfigureTooltip() => Hide();

    protected override void OnEnable() => SelfConfigureTooltip();

    protected override void Update()
    {
        if (rest.Asks() && TooltipObject.IsAlive()) TooltipObject.Active = HasSomethingToSay;
    }

    protected override void Start()
    {
        if (!TooltipObject.IsAlive()) Logger.LogWarning("Missing tooltip on: /" + SceneObjectUtil.GetFullPath(SceneObject));
    }

    private void Hide()
    {
        rest.OnLeave();
        if (TooltipObject.IsAlive()) TooltipObject.Active = false;
    }
}
