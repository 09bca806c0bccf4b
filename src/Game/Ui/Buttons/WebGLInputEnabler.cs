namespace Noxa;

/// <summary>Gives the keyboard to the text field that was touched.</summary>
public sealed class WebGLInputEnabler : Component, IPointerDownHandler
{
    public void OnPointerDown(PointerEventData eventData) => EventSystem.Current?.Select(SceneObject);
}
