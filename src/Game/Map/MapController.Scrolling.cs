using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// How the map follows finger, wheel and its own momentum. Speeds are distances for a beat, a sixtieth of a second.
/// </summary>
public sealed partial class MapController
{
    /// <summary>Told of the lower edge that the view is about to have.</summary>
    public delegate void CameraMoveCallback(float bottomEdge);

    public delegate void OnCameraMovedCallback();

    /// <summary>A drag that is longer than this share of the view is no click.</summary>
    private const float ClickShare = 0.05f;

    /// <summary>Slower than this many pixels a beat is standing still.</summary>
    private const float SlowestPixels = 0.1f;

    /// <summary>In pixels a beat. A press only stops what is faster, and means nothing on the map.</summary>
    private const float GlidingPixels = 3;

    private const float SamePlace = 1e-10f;

    private static readonly Vector3 ZeroMousePos = new(-1, -1, 0);

    /// <summary>In pixels for a notch.</summary>
    public float MouseWheelSpeed = 50;

    /// <summary>What is left of the speed after each beat.</summary>
    public float Inertia = 0.9f;

    private Vector3 BasePosition;

    /// <summary>Up the map is negative, so that the view's lower edge lies at −y.</summary>
    private Vector3 ViewOffset;

    private float OffsetLimit;
    private Transform? CameraTransform;
    private float Velocity;
    private float MoveDistanceWhilePressed;
    private float MoveDistanceClickThreshold;
    private float MoveDistanceMultiplier;

    /// <summary>Where the pointer was; <see cref="ZeroMousePos"/> while no press is followed.</summary>
    private Vector3 PrevMousePos = ZeroMousePos;

    private bool blockCamera;
    private float lastViewOffset;

    public event CameraMoveCallback? OnWillMove;

    public static event OnCameraMovedCallback? OnMoved;

    /// <summary>The scrolling that is under way may go on.</summary>
    public bool OkToMove { get; private set; }

    /// <summary>Half the height of what the player sees of the map.</summary>
    public float HalfHeight { get; private set; }

    /// <summary>Where the view ends below.</summary>
    public float BottomEdge => -ViewOffset.Y;

    /// <summary>How many beats this frame takes.</summary>
    private static float Beats => 60 * Time.UnscaledDeltaTime;

    /// <summary>How far its momentum carries the map in this frame, however long that is.</summary>
    private float GlideDistance => Velocity * ((1 - MathF.Pow(Inertia, Beats)) / (1 - Inertia));

    private bool IsTracking => Vector3.DistanceSquared(PrevMousePos, ZeroMousePos) >= SamePlace;

    /// <summary>At its ends, and before a land that is still being loaded, the map stands still whatever its speed.</summary>
    private bool IsGliding => OkToMove && ViewOffset.Y > OffsetLimit && ViewOffset.Y < 0
        && Math.Abs(Velocity) > MoveDistanceMultiplier * GlidingPixels;

    public void Scroll(float pixels) => Velocity = pixels * MoveDistanceMultiplier;

    /// <param name="orthographicSize">Half the height that is seen, in all of the window.</param>
    public void OnCameraProjectionChanged(float orthographicSize)
    {
        HalfHeight = orthographicSize;
        float seenHeight = Screen.Visible.Height;
        MoveDistanceClickThreshold = orthographicSize * ClickShare * seenHeight / Screen.Width;
        OffsetLimit = Math.Min(2 * orthographicSize - ScrollableArea.Top, 0);
        MoveDistanceMultiplier = 2 * orthographicSize / seenHeight;
        if (!CameraTransform.IsAlive()) return;
        BasePosition = new Vector3(CameraTransform.LocalPosition.X, orthographicSize, BasePosition.Z);
        // Whoever has sized the camera has put it to the map's foot.
        ClampOffset(0);
        if (!blockCamera) PlaceCamera();
    }

    protected override void Update()
    {
        if (tutorial is { IsActive: true })
        {
            FollowTutorial(tutorial);
            return;
        }
        if (Flow.instance is { IsBusy: true } || Input.IsPointerOverUI())
        {
            if (Velocity != 0)
            {
                ScrollBy(GlideDistance);
                UpdateVelocity();
            }
            ResetTracking();
            return;
        }

        if (Input.GetMouseButtonUp(0) && IsTracking)
        {
            FollowLastWay();
            ClickOnMap();
        }
        bool glides = !Input.GetMouseButton(0);
        float distance = glides ? GlideDistance : FollowPointer();
        if (glides) ResetTracking();
        if (Input.mouseScrollDelta.Y is var notches && notches != 0)
        {
            FollowWheel(notches, distance);
            return;
        }
        ScrollBy(distance);
        if (glides) UpdateVelocity();
    }

    /// <summary>What leads into a land that is still being loaded is made up for as soon as the way is free.</summary>
    private void FollowWheel(float notches, float distance)
    {
        if (!OkToMove) distance = Velocity / (1 - Inertia);
        distance -= notches * MouseWheelSpeed * MoveDistanceMultiplier;
        ScrollBy(distance);
        Velocity = OkToMove ? 0 : distance * (1 - Inertia);
    }

    /// <summary>The first frame of a press holds the map and looks where the pointer is.</summary>
    private float FollowPointer()
    {
        var pointer = new Vector3(Input.mousePosition, 0);
        float distance = 0;
        if (IsTracking)
        {
            distance = (pointer.Y - PrevMousePos.Y) * MoveDistanceMultiplier;
            // What moved in the last beat counts, or in the whole frame where that is longer.
            Velocity = Velocity * Math.Max(0, 1 - Beats) + distance / Math.Max(1, Beats);
            MoveDistanceWhilePressed += Math.Abs(distance);
        }
        else
        {
            if (IsGliding) MoveDistanceWhilePressed = MoveDistanceClickThreshold;
            Velocity = 0;
        }
        PrevMousePos = pointer;
        return distance;
    }

    /// <summary>Where frames are long, a whole flick may lie in that of its release. Otherwise the momentum is there already.</summary>
    private void FollowLastWay()
    {
        float momentum = Velocity;
        if (Math.Abs(FollowPointer()) < MoveDistanceClickThreshold || Math.Abs(Velocity) < Math.Abs(momentum)) Velocity = momentum;
    }

    private void ResetTracking() => (PrevMousePos, MoveDistanceWhilePressed) = (ZeroMousePos, 0);

    /// <summary>A speed that is held up stays as it is, and pushes again in each frame.</summary>
    private void UpdateVelocity()
    {
        if (Math.Abs(Velocity) <= MoveDistanceMultiplier * SlowestPixels) Velocity = 0;
        else if (OkToMove) Velocity *= MathF.Pow(Inertia, Beats);
    }

    /// <param name="distance">Positive down the map.</param>
    private void ScrollBy(float distance)
    {
        if (distance != 0)
        {
            OkToMove = true;
            OnWillMove?.Invoke(-ViewOffset.Y - distance);
            if (OkToMove) ViewOffset.Y += distance;
        }
        ClampOffset(0);
        if (!blockCamera) PlaceCamera();
        if (ViewOffset.Y != lastViewOffset)
        {
            lastViewOffset = ViewOffset.Y;
            OnMoved?.Invoke();
        }
        UpdateBlockade();
    }

    private void ClampOffset(float highest) => ViewOffset.Y = Math.Min(Math.Max(ViewOffset.Y, OffsetLimit), highest);

    private void PlaceCamera() => CameraTransform!.LocalPosition = BasePosition - ViewOffset;
}
