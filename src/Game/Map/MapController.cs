namespace Noxa;

/// <summary>The world map as others know it.</summary>
public sealed partial class MapController : Component
{
    public delegate void ProgressAnimation(float progress);

    /// <summary>Lets the map show the player's next step.</summary>
    [PerRun] public static bool AllowProgressAnimation;

    /// <summary>Told how far the player's step on the map has come; 1 at its end.</summary>
    public static event ProgressAnimation? OnProgressAnim;

    public static MapController? Instance { get; private set; }

    /// <summary>The player stands at once where they have come to.</summary>
    public void AnimateUpdateLevelIfPossible() => OnProgressAnim?.Invoke(1);

    /// <returns>Whether the map has a tutorial of that name and began it.</returns>
    public bool ActivateTutorial(string name) => false;

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
