namespace Noxa;

/// <summary>While its frame is shown, some things of the screen below stay bright.</summary>
internal sealed class TutorialWindows : Component
{
    public IReadOnlyList<string> Names = [];

    public PopupMasks Windows = null!;

    protected override void OnEnable()
    {
        foreach (string name in Names)
        {
            if (SceneObjectUtil.FindRecursiveInScene(World.Current.Scenes.Active, name) is { Transform: RectTransform rect })
                Windows.Generate(rect);
            else Logger.LogWarning($"A tutorial wants to show \"{name}\", which isn't there.", this);
        }
    }

    protected override void OnDisable()
    {
        if (Windows.IsAlive()) Windows.Clear();
    }
}
