using System.Collections;

namespace Noxa;

/// <summary>How the map goes to a level by itself.</summary>
public sealed partial class MapController
{
    /// <summary>The room that a pin needs around it for the player and the beacon.</summary>
    private const float PinReach = 1.3f, PinHeadroom = 1.7f;

    /// <summary>What hangs down the screen's edges, over the map.</summary>
    public RectTransform[] Columns = [];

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
        float goal = Math.Clamp(RestingOffset(level), OffsetLimit, 0);
        Velocity = (goal - ViewOffset.Y) * (1 - Inertia);
    }

    /// <summary>A column has grown. If it now covers the player's pin, the map makes way.</summary>
    public void OnColumnsChanged()
    {
        if (!PlayerPreviousLevel.IsValid() || PlayerProgress.instance is not { } progress || blockCamera) return;
        if (!IsShown || !ScrolledToActualLevel) ScrollToLevelImmediate(progress.ActualLevel);
        else if (!IsTracking && IsCovered(PlayerPreviousLevel)) GlideToLevel(PlayerPreviousLevel);
    }

    /// <summary>Does nothing for a level that stands well in the view already.</summary>
    private void BringIntoView(Level level)
    {
        if (Math.Abs(AboveMiddle(level)) > HalfHeight / 2 || IsCovered(level)) GlideToLevel(level);
    }

    private float AboveMiddle(Level level) => LevelPinData.GetPinWorldPos(level).Y + ViewOffset.Y - HalfHeight;

    private bool IsCovered(Level level) => AboveMiddle(level) is var height && height > HighestFreePlace(level) && height < HalfHeight;

    /// <summary>The offset that has a level's pin in the middle, or as far below it as the columns ask.</summary>
    private float RestingOffset(Level level) =>
        HalfHeight - LevelPinData.GetPinWorldPos(level).Y + Math.Clamp(HighestFreePlace(level), PinHeadroom - HalfHeight, 0);

    /// <summary>How far above the view's middle a level's pin can stand before it comes under a column.</summary>
    private float HighestFreePlace(Level level)
    {
        float pin = MapCamera.WorldToScreen(LevelPinData.GetPinWorldPos(level)).X, reach = PinReach / MoveDistanceMultiplier;
        float highest = float.PositiveInfinity;
        foreach (var column in Columns)
            if (UiSpace.OnStage(column) is { Height: > 0 } taken && pin + reach > taken.X && pin - reach < taken.Right)
                highest = Math.Min(highest, (taken.Y - Screen.Stage.Center.Y) * MoveDistanceMultiplier - PinHeadroom);
        return highest;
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
        ViewOffset.Y = RestingOffset(level);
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
