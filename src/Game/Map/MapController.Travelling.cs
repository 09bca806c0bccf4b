using System.Collections;

namespace Noxa;

/// <summary>How the map goes to a level by itself.</summary>
public sealed partial class MapController
{
    private bool ScrolledToActualLevel;

    /// <summary>The level's pin stands in the middle of the view at once, as far as the map's ends allow.</summary>
    public void ScrollToLevelImmediate(Level level)
    {
        AimAt(level);
        ClampOffset(0);
        PlaceCamera();
    }

    /// <summary>The view speeds off and comes to rest where the level's pin is in its middle.</summary>
    public void GlideToLevel(Level level)
    {
        float goal = Math.Clamp(HalfHeight - LevelPinData.GetPinWorldPos(level).Y, OffsetLimit, 0);
        Velocity = (goal - ViewOffset.Y) * (1 - Inertia);
    }

    /// <summary>Does nothing for a level that stands well in the view already.</summary>
    private void BringIntoView(Level level)
    {
        float fromMiddle = LevelPinData.GetPinWorldPos(level).Y + ViewOffset.Y - HalfHeight;
        if (Math.Abs(fromMiddle) > HalfHeight / 2) GlideToLevel(level);
    }

    /// <summary>The camera stays where it is until the episodes around the level are there.</summary>
    public void ScrollToLevelAfterLoaded(Level level)
    {
        blockCamera = true;
        AimAt(level);
        ClampOffset(MapOffsetY);
        StartRoutine(AwaitEpisodesLoading());
    }

    /// <summary>Tells the episodes around the place, so that they begin to load.</summary>
    private void AimAt(Level level)
    {
        ViewOffset.Y = HalfHeight - LevelPinData.GetPinWorldPos(level).Y;
        OnWillMove?.Invoke(-ViewOffset.Y);
    }

    private IEnumerator AwaitEpisodesLoading()
    {
        OkToMove = false;
        while (IsBlocked()) yield return null;
        OnWillMove?.Invoke(-ViewOffset.Y);
        yield return null;
        while (IsBlocked()) yield return null;
        blockCamera = false;
        PlaceCamera();
        OnMoved?.Invoke();
        // A nudge that nobody sees: the next frame sets everything else right.
        Velocity = MoveDistanceMultiplier * SlowestPixels;

        bool IsBlocked() => BlockerAbove is not null || BlockerBelow is not null;
    }

    private IEnumerator ScrollToActualLevel()
    {
        while (PlayerProgress.instance is null) yield return null;
        var level = PlayerProgress.instance.ActualLevel;
        ScrollToLevelImmediate(level);
        MapState.CurrentEpisodeId = level.EpisodeId;
        yield return Wait.EndOfFrame;
        ScrolledToActualLevel = true;
    }
}
