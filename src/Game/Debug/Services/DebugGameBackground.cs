namespace Noxa;

/// <summary>Lets an artist in a browser try a picture behind the board.</summary>
public sealed class DebugGameBackground : Component, IHostCallReceiver
{
    private Texture? loadedTexture;

    public void OnClick()
    {
        if (!Platform.IsWeb) throw new DebugRefusal("Only a browser can ask for a picture.");
        JSImageLoader.GetImageFromUserAsync(Name, nameof(LoadTexture));
    }

    public void LoadTexture(string dataUrl)
    {
        loadedTexture = JSImageLoader.ReadTexture(dataUrl) ?? loadedTexture;
        Show(World.Current.Scenes.Active);
    }

    public Action<string>? Find(string method) => method == nameof(LoadTexture) ? LoadTexture : null;

    protected override void Awake() => World.Current.Scenes.OnLoaded += Show;

    private void Show(Scene scene)
    {
        if (loadedTexture is null || SceneObjectUtil.FindRecursiveInScene<GameBackground>(scene) is not { } background) return;
        // It would put up the episode's picture when it starts.
        background.Enabled = false;
        background.SetTexture(loadedTexture);
    }
}
