using System.Numerics;

namespace Noxa.Engine;

/// <summary>Base of all that the player presses, drags or writes in. Its whole rectangle takes the pointer.</summary>
public abstract class Control : Component, IPointerArea, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler,
    ISelectHandler, IDeselectHandler
{
    private bool interactable = true;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (!value) IsPressed = false;
        }
    }

    /// <summary>How far beyond its edges it still feels the finger.</summary>
    public float TouchMargin;

    /// <summary>
    /// A key that stands for a click as long as nothing covers the control: Enter for the main button, Escape for the way out.
    /// </summary>
    public KeyCode Shortcut;

    /// <summary>Escape presses it too, where no other control has that key.</summary>
    public bool IsWayOut;

    /// <summary>What it gives up is lost: Escape has to go down on it, and not while the player hammers on that key.</summary>
    public bool IsFinal;

    public RectTransform RectTransform => (RectTransform)Transform;

    [NotCopied]
    public bool IsHovered { get; private set; }

    [NotCopied]
    public bool IsPressed { get; private set; }

    /// <summary>Chosen with the keyboard.</summary>
    public bool IsFocused => EventSystem.Current is { ShowsSelection: true } system && ReferenceEquals(system.Selected, SceneObject);

    /// <summary>Switched on, and so are all groups above it.</summary>
    public bool IsInteractable
    {
        get
        {
            if (!interactable || !IsRunning) return false;
            for (var at = Transform; at is not null; at = at.Parent)
            {
                if (at.SceneObject.GetComponent<CanvasGroup>() is not { IsRunning: true } group) continue;
                if (!group.Interactable) return false;
                if (group.IgnoreParentGroups) break;
            }
            return true;
        }
    }

    /// <summary>The player could click it now: it works and nothing covers its middle.</summary>
    internal bool IsReachable => IsInteractable && IInputGate.LetsThrough(SceneObject)
        && EventSystem.Hit(UiSpace.OnStage(RectTransform).Center) is { } hit && hit.Transform.IsInside(Transform);

    public bool Covers(Vector2 worldPoint) => RectTransform.Contains(worldPoint, TouchMargin);

    public virtual void OnPointerEnter(PointerEventData eventData) => IsHovered = true;

    public virtual void OnPointerExit(PointerEventData eventData) => IsHovered = false;

    public virtual void OnPointerDown(PointerEventData eventData)
    {
        if (eventData.Button == 0 && IsInteractable) IsPressed = true;
    }

    public virtual void OnPointerUp(PointerEventData eventData)
    {
        if (eventData.Button == 0) IsPressed = false;
    }

    public virtual void OnSelect()
    {
    }

    public virtual void OnDeselect()
    {
    }

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable()
    {
        IsHovered = IsPressed = false;
        UiChanges.NoteTree();
    }
}
