namespace Noxa;

/// <summary>Moves a list on by one entry after the other while it is held down. At its end it makes way for what lies below.</summary>
public sealed class MiniMapScrollArrow : Component, IPointerDownHandler, IPointerUpHandler, IPointerExitHandler
{
    private const float WaitSeconds = 0.05f, AtTheEnd = 0.005f;

    public ScrollArea ScrollView = null!;

    /// <summary>1 leads up, −1 down.</summary>
    public float Direction;

    private bool isActive;
    private float TimeLeft;

    public void OnPointerDown(PointerEventData eventData) => isActive = true;

    public void OnPointerUp(PointerEventData eventData) => isActive = false;

    public void OnPointerExit(PointerEventData eventData) => isActive = false;

    public float NormalizedEpisodeHeight() => ScrollView.Content is { ChildCount: > 0 and var entries } ? 1f / entries : 0;

    protected override void Update()
    {
        bool canMove = Math.Abs(ScrollView.VerticalNormalizedPosition - (Direction > 0 ? 1 : 0)) > AtTheEnd;
        GetComponent<Button>()?.Interactable = canMove;
        if (GetComponent<CanvasGroup>() is { } group) (group.Alpha, group.BlocksRaycasts) = (canMove ? 1 : 0, canMove);
        if (!isActive) return;
        TimeLeft -= Time.SmoothDeltaTime;
        if (TimeLeft > 0) return;
        TimeLeft = WaitSeconds;
        ScrollView.VerticalNormalizedPosition =
            Math.Clamp(ScrollView.VerticalNormalizedPosition + NormalizedEpisodeHeight() * Direction, 0, 1);
    }
}
