namespace Noxa;

/// <summary>Hears from the web page around a browser build that it has hidden one of its own layers.</summary>
public sealed class WebGLJSListener : Component
{
    public delegate void CallFromJS(string layer);

    /// <summary>Handlers stay until they remove themselves.</summary>
    public static event CallFromJS? OnHideLayer;

    /// <summary>Called by the page, by name.</summary>
    public void HideLayer(string layer)
    {
        Logger.Log("CallFromJS - Hide Layer:" + layer);
        OnHideLayer?.Invoke(layer);
    }
}
