namespace Noxa;

/// <summary>Base of what shows that the pointer is over a button. A button that is switched off shows nothing.</summary>
public abstract class HoverEffect : Component, IPointerEnterHandler, IPointerExitHandler
{
    private Button? MyButton;

    public void OnPointerEnter(PointerEventData eventData) => ShowIfUsable(true);

    public void OnPointerExit(PointerEventData eventData) => ShowIfUsable(false);

    protected override void Start()
    {
        MyButton = GetComponentInParent<Button>();
        ShowIfUsable(false);
    }

    protected abstract void Show(bool isHovered);

    private void ShowIfUsable(bool isHovered)
    {
        if (!MyButton.IsAlive() || MyButton.IsInteractable) Show(isHovered);
    }
}
