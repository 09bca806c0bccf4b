namespace Noxa.StateFlow;

/// <summary>Lets the map show how the player moves on, and waits for the end of it.</summary>
public sealed class MapProgressAnimation : Action
{
    public enum AnimationState
    {
        Started,
        Ended,
    }

    private AnimationState State;

    /// <summary>The player won't see anything of it.</summary>
    public static bool IsIdle => MapController.Instance is null || !MapController.HasShowAhead;

    public override bool IsDone => State == AnimationState.Ended;

    public override void Start()
    {
        if (MapController.Instance is not { } map)
        {
            OnProgressAnimEnd();
            return;
        }
        MapController.OnProgressAnim += OnAnimProgress;
        MapController.AllowProgressAnimation = true;
        map.AnimateUpdateLevelIfPossible();
    }

    public void OnProgressAnimEnd() => State = AnimationState.Ended;

    private void OnAnimProgress(float progress)
    {
        if (progress != 1) return;
        MapController.OnProgressAnim -= OnAnimProgress;
        MapController.AllowProgressAnimation = false;
        OnProgressAnimEnd();
    }
}
