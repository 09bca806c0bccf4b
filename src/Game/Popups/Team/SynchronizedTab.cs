namespace Noxa;

/// <summary>
/// A tab of the team that fills its list once, when no synchronization is about to change it. Waiting goes on whenever the tab is seen.
/// </summary>
public abstract class SynchronizedTab : Component
{
    public SceneObject LoadingAnimation = null!;

    /// <summary>Stands in the list when that has no rows.</summary>
    public SceneObject Empty = null!;

    private bool isWanted;
    private bool hasRested;

    protected bool Configured { get; set; }

    public void Configure() => isWanted = true;

    /// <returns>Whether there are any rows.</returns>
    protected abstract bool Build(IOrvioTeamManager team);

    protected override void Update()
    {
        if (!isWanted || Configured) return;
        LoadingAnimation.Active = Synchronization.instance?.IsPending() != false;
        // The answer's events reach the team a frame after it.
        bool isReady = hasRested && !LoadingAnimation.Active;
        hasRested = !LoadingAnimation.Active;
        if (isReady) (Configured, Empty.Active) = (true, !Build(OrvioTeamManager.instance!));
    }
}
