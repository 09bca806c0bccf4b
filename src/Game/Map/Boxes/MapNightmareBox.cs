namespace Noxa;

/// <summary>Hats are counted only for those who have some, or can win some.</summary>
public sealed class MapNightmareBox : Component
{
    protected override void Start()
    {
        NightmareMode.OnNightmareModeStateChanged += OnNightmareModeStateChanged;
        OnNightmareModeStateChanged();
    }

    protected override void OnDestroy() => NightmareMode.OnNightmareModeStateChanged -= OnNightmareModeStateChanged;

    private void OnNightmareModeStateChanged() =>
        SceneObject.Active = NightmareMode.instance is { IsSupported: true } mode && (mode.GetUserHats() is not null || mode.IsActive());
}
