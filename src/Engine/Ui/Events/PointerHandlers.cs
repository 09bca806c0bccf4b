namespace Noxa.Engine;

// What a component on a canvas may want to know of the pointer and the keyboard. A press, click, drag or turn of the wheel goes to the
// nearest object upwards that handles it; entering and leaving are told to all of them.

public interface IPointerEnterHandler
{
    void OnPointerEnter(PointerEventData eventData);
}

public interface IPointerExitHandler
{
    void OnPointerExit(PointerEventData eventData);
}

public interface IPointerDownHandler
{
    void OnPointerDown(PointerEventData eventData);
}

/// <summary>Told where the press began, wherever the pointer is now.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEventData eventData);
}

/// <summary>Pressed and released over the same object, without a drag between.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEventData eventData);
}

/// <summary>
/// Told of a press first of all, before anybody knows whether a drag will follow. Who takes the whole press makes it unfit for a click.
/// </summary>
public interface IPotentialDragHandler
{
    void OnPotentialDrag(PointerEventData eventData);
}

public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEventData eventData);
}

public interface IDragHandler
{
    void OnDrag(PointerEventData eventData);
}

public interface IEndDragHandler
{
    void OnEndDrag(PointerEventData eventData);
}

public interface IScrollHandler
{
    void OnScroll(PointerEventData eventData);
}

public interface ISelectHandler
{
    void OnSelect();
}

public interface IDeselectHandler
{
    void OnDeselect();
}

/// <summary>Enter or the space bar while selected.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}

/// <summary>Gets all typing while selected, Enter and Escape included.</summary>
public interface ITypingHandler
{
    void OnTyping(IReadOnlyList<InputEvent> typed);
}
