/*
 * Keeps one cursor value shared by all instances and changes it on pointer events. Entering sets
 * Hand if IsEnabled agrees; leaving or releasing sets Arrow. Start looks up the button beside it,
 * whose state IsEnabled then reads on each entry.
 */
namespace Noxa;

/// <summary>Tells a browser's page which cursor to show over a button.</summary>
public sealed class WebGLHandCursor : Component, IPointerEnterHandler, IPointerExitHandler, IPointerUpHandler
{
    public enum CursorType
    {
        Arrow,
        Hand,
    }

    [PerRun] private static CursorType cursor;

    private Button? ButtonComponent;

    public static CursorType Cursor
    {
        get => cursor;
        set
        {
            // Only a real change goes on to the two setters, so repeated events cost nothing.
            if (value == cursor) return;
            cursor = value;
            if (value == CursorType.Hand) SetHandCursor();
            else SetArrowCursor();
        }
    }

    /// <summary>
    /// False only while this component is enabled and a living button beside it isn't interactable.
    /// </summary>
    public bool IsEnabled() => !ButtonComponent.IsAlive() || !Enabled || ButtonComponent.Interactable;

    public void OnPointerEnter(PointerEventData eventData)
    {
        if (IsEnabled()) Cursor = CursorType.Hand;
    }

    public void OnPointerExit(PointerEventData eventData) => Cursor = CursorType.Arrow;

    public void OnPointerUp(PointerEventData eventData) => Cursor = CursorType.Arrow;

    protected override void Start() => ButtonComponent = GetComponent<Button>();

    /// <summary>Only a page has such a cursor.</summary>
    private static void SetHandCursor()
    {
    }

    private static void SetArrowCursor()
    {
    }
}
