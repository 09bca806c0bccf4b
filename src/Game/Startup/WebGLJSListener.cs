namespace Noxa;

/// <summary>Hears from the web page around a browser build that it has hidden one of its own layers.</summary>
public sealed class WebGLJSListener : Component, IHostCallReceiver
{
    public delegate void CallFromJS(string layer);

    private static WebGLJSListener? instance;

    /// <summary>Handlers stay until they remove themselves.</summary>
    public static event CallFromJS? OnHideLayer;

    /// <summary>Called by the page, by name.</summary>
    public void HideLayer(string layer)
    {
        Logger.Log("CallFromJS - Hide Layer:" + layer);
        OnHideLayer?.Invoke(layer);
    }

    Action<string>? IHostCallReceiver.Find(string method) => method == nameof(HideLayer) ? HideLayer : null;

    protected override void Awake() => this.Claim(ref instance);
}
