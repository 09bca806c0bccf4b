using System.Collections;
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <param name="element">The element that the booster aims at, if it aims.</param>
public delegate void BoosterAnimationFinished(BoosterType boosterType, Element? element);

/// <summary>Shows boosters: at the pointer while they are aimed, and at work before they act on the board, which waits for them.</summary>
public sealed class BoosterUIController : Component
{
    private const string Cast = "cast";

    /// <summary>Of an armed one, which may hang over the board already. Without a motion of its own for that, it comes as always.</summary>
    private const string CastArmed = "cast1";

    private const float WaitBeforeFlight = 0.2f, ShortestFlight = 0.5f, FlightTimePerUnit = 0.1f;
    private const float LowerStart = 0.25f, SmallStart = 0.5f;

    /// <summary>The star at the wand's end touches the target, not the stick.</summary>
    private static readonly Vector3 WandOffset = new(-0.19f, 0.34f, 0);

    private static readonly Vector3 CursorOffset = new(0.32f, -0.3f, 0);

    private readonly Dictionary<BoosterType, SceneObject> CachedCursors = [];
    private readonly Dictionary<BoosterType, Queue<Puppet>> CachedAnimations = [];

    /// <summary>Shown and not yet let loose on the board.</summary>
    private int RunningAnimations;

    private SceneObject? SelectedCursor;
    private AudioClip? SelectedCursorSound;

    /// <summary>The booster may act on the board now.</summary>
    public event BoosterAnimationFinished? OnBoosterFinishAnimation;

    public bool IsBusy => RunningAnimations > 0;

    /// <summary>Selected or being applied.</summary>
    [NotCopied]
    public BoosterType CurrentActiveBooster { get; private set; }

    /// <summary>Only where there is a pointer.</summary>
    private static bool HasCursor => Machine.Application.Platform is PlatformKind.Web or PlatformKind.Standalone;

    /// <summary>Ends a selection; what is being applied goes on.</summary>
    public void ResetController()
    {
        if (IsBusy) return;
        HideCursor();
        CurrentActiveBooster = BoosterType.None;
    }

    public void BoosterUISelection(BoosterHolder booster)
    {
        if (booster.IsSelectable)
        {
            HideCursor();
            if (CurrentActiveBooster != booster.BoosterType) ShowCursor(booster.BoosterType);
        }
        CurrentActiveBooster = booster.BoosterType;
    }

    /// <param name="type">The booster.</param>
    /// <param name="element">What it hits, if it was aimed.</param>
    /// <param name="position">In the board's own space.</param>
    public void BoosterUIActivation(BoosterType type, Element? element, Vector3 position) => Activate(type, element, position, from: null);

    /// <summary>Flies to the target first.</summary>
    public void BoosterUIActivationWithMovement(BoosterType type, Element? element, Vector3 position, Vector3 positionOfBooster) =>
        Activate(type, element, position, positionOfBooster);

    protected override void OnDisable() => HideCursor();

    private static Vector3 OffsetOf(BoosterType type) => type == BoosterType.Wand ? WandOffset : default;

    private void Activate(BoosterType type, Element? element, Vector3 position, Vector3? from)
    {
        string cast = CurrentActiveBooster == type && !IsBusy ? CastArmed : Cast;
        CurrentActiveBooster = type;
        HideCursor();
        RunningAnimations++;
        var data = BoosterUIData.Of(type);
        StartRoutine(PlayBoosterAnimation(data, cast, GetOrCreate(data), element, position + OffsetOf(type), from + OffsetOf(type)));
    }

    private IEnumerator PlayBoosterAnimation(
        BoosterData data, string cast, Puppet figure, Element? element, Vector3 position, Vector3? from)
    {
        var place = figure.Transform;
        place.LocalPosition = position;
        figure.SceneObject.Active = true;
        if (from is { } start) yield return Fly(figure, start - new Vector3(0, LowerStart, 0), position);

        var motion = figure.Play(cast, 1);
        SoundController.Say(data.ActivationClip);
        for (float time = 0; time <= motion.Duration * data.BlockUntilProgress; time += Time.SmoothDeltaTime) yield return null;
        OnBoosterFinishAnimation?.Invoke(data.Type, element);
        RunningAnimations--;
        if (CurrentActiveBooster == data.Type) CurrentActiveBooster = BoosterType.None;

        while (motion.IsPlaying) yield return null;
        figure.Play(data.IdleAnimation);
        figure.SceneObject.Active = false;
        CachedAnimations[data.Type].Enqueue(figure);
    }

    private static IEnumerator Fly(Puppet figure, Vector3 from, Vector3 to)
    {
        var place = figure.Transform;
        var fullScale = place.LocalScale;
        float time = Time.DeltaTime,
            needed = FlightTimePerUnit * Vector2.Distance(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y)) + ShortestFlight;
        (place.LocalPosition, place.LocalScale) = (from, fullScale * SmallStart);
        yield return Wait.Seconds(WaitBeforeFlight);
        for (; time < needed; time += Time.DeltaTime)
        {
            place.LocalPosition = TweenHelper.CurveTowardsMove(to.X, to.Y, 1, 1, from.X, from.Y, time / needed, to.Z);
            place.LocalScale = fullScale * float.Lerp(SmallStart, 1, time / needed);
            yield return null;
        }
        (place.LocalPosition, place.LocalScale) = (to, fullScale);
    }

    private Puppet GetOrCreate(BoosterData data)
    {
        if (!CachedAnimations.TryGetValue(data.Type, out var free)) CachedAnimations[data.Type] = free = new Queue<Puppet>();
        return free.TryDequeue(out var figure) ? figure : Make(data, data.Cells);
    }

    private Puppet Make(BoosterData data, float cells)
    {
        var figure = new SceneObject($"{data.Type}") { Active = false }
            .Add<Puppet>(it => (it.Drawing, it.SortingLayer) = (data.Drawing, Layers.Boosters));
        figure.Transform.SetParent(Transform, keepWorldPlace: false);
        float scale = cells * BoardSpace.CellWidth / figure.Area.Width;
        figure.Transform.LocalScale = new Vector3(scale, scale, 1);
        return figure;
    }

    private void ShowCursor(BoosterType type)
    {
        SelectedCursorSound = BoosterUIData.Of(type).CursorClip is { } sound ? AudioClip.Named(sound) : null;
        if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(SelectedCursorSound, loop: true);
        if (!HasCursor) return;
        if (!CachedCursors.TryGetValue(type, out SelectedCursor))
            CachedCursors[type] = SelectedCursor = MakeCursor(type);
        SelectedCursor.Active = true;
    }

    /// <summary>It hangs beside the pointer, so that the target is seen.</summary>
    private SceneObject MakeCursor(BoosterType type)
    {
        var cursor = new SceneObject("Cursor") { Active = false }.With<FollowCursor>();
        cursor.Transform.SetParent(Transform, keepWorldPlace: false);
        var figure = Make(BoosterUIData.Of(type), cells: 1);
        figure.Transform.SetParent(cursor.Transform, keepWorldPlace: false);
        figure.Transform.LocalPosition = CursorOffset;
        figure.SceneObject.Active = true;
        return cursor;
    }

    private void HideCursor()
    {
        if (SoundController.instance.IsAlive()) SoundController.instance.StopSound(SelectedCursorSound);
        if (SelectedCursor.IsAlive()) SelectedCursor.Active = false;
        (SelectedCursor, SelectedCursorSound) = (null, null);
    }
}
