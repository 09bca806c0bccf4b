namespace Noxa;

/// <summary>An options button with a mark that shows while its setting is off.</summary>
public abstract class OptionController : Component
{
    private SceneObject? Disabled;

    protected abstract bool IsOn(Options options);

    protected void OnSettingsChanged()
    {
        if (Options.instance is { } options && Disabled.IsAlive()) Disabled.Active = !IsOn(options);
    }

    protected override void OnEnable() => Options.OnSettingsChanged += OnSettingsChanged;

    protected override void OnDisable() => Options.OnSettingsChanged -= OnSettingsChanged;

    protected override void Start()
    {
        Disabled = SceneObject.Find("Image/Disabled");
        OnSettingsChanged();
    }
}
