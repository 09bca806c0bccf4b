/*
 * Slides messages in from above the screen's upper edge, one at a time. ShowAndHide finds or
 * builds the message of a kind and queues a handler with its time and callbacks. Update takes the
 * next handler once nothing is shown, counts its time down and calls HideCurrent. CurrentlyShown
 * stays set until the slide out has ended, and IsHidding marks that last stretch, so the next
 * message waits until the last one is gone.
 */
using System.Numerics;
using Noxa.Animation;

namespace Noxa.InGameNotification;

/// <summary>Slides messages in at the upper edge of the screen. It lives with its screen; the newest one answers.</summary>
public sealed class GameNotificationController : Component, IGameNotificationController
{
    private const float SlideTime = 0.2f;

    private readonly Queue<NotificationHandler> AwaitingNotifications = new();
    private readonly Dictionary<GameNotification, BaseGameNotification> cachedNotification = [];
    private NotificationHandler? CurrentlyShown;
    private bool IsHidding;

    [field: PerRun]
    public static IGameNotificationController? Instance { get; private set; }

    /// <summary>Lies along the upper edge; messages hang on it.</summary>
    public RectTransform NotificationRoot = null!;

    public Dictionary<GameNotification, Template> Notifications = [];

    public BaseGameNotification? Show(GameNotification kind, System.Action? onShow) => ShowAndHide(kind, 0, onShow, null);

    /// <summary>
    /// Returns the message at once, though it may still be waiting its turn. A kind without a
    /// template queues nothing, and its callbacks are not called.
    /// </summary>
    public BaseGameNotification? ShowAndHide(GameNotification kind, float time, System.Action? onShow, System.Action? onHide)
    {
        if (FindNotification(kind) is not { } notification) return null;
        AwaitingNotifications.Enqueue(new NotificationHandler(notification, time, onShow, onHide));
        return notification;
    }

    public void HideCurrent()
    {
        // A second call during the slide out would otherwise start another slide and call OnHide
        // twice.
        if (CurrentlyShown is not { } shown || IsHidding) return;
        IsHidding = true;
        Slide(shown.Notification, 0, () =>
        {
            shown.Notification.Deactive();
            shown.Notification.GetRootObject().Active = false;
            (CurrentlyShown, IsHidding) = (null, false);
            // Comes last, when the state is free again: a callback may ask for another message,
            // and Update can take it up.
            shown.OnHide?.Invoke();
        });
    }

    public float GetNotificationHeight(GameNotification kind) => FindNotification(kind)?.GetHeight() ?? 0;

    protected override void Awake() => Instance = this;

    protected override void OnDestroy()
    {
        // An older controller that goes leaves the newer one in place.
        if (ReferenceEquals(Instance, this)) Instance = SingleInstance.FindRunning<GameNotificationController>();
    }

    protected override void Update()
    {
        if (IsHidding) return;
        if (CurrentlyShown is null)
        {
            if (AwaitingNotifications.TryDequeue(out CurrentlyShown)) SlideIn(CurrentlyShown);
            return;
        }
        if (!CurrentlyShown.HidesByItself) return;
        // Counting starts in the frame after the slide in begins, so the slide is part of the
        // time: of 2 seconds, the message rests in place for about 1.8.
        CurrentlyShown.TimeLeft -= Time.DeltaTime;
        if (CurrentlyShown.TimeLeft <= 0) HideCurrent();
    }

    /// <summary>A kind that is asked for again uses the same message.</summary>
    private BaseGameNotification? FindNotification(GameNotification kind)
    {
        if (cachedNotification.TryGetValue(kind, out var known)) return known;
        if (!Notifications.TryGetValue(kind, out var template)) return null;
        var made = template.Instantiate<BaseGameNotification>(NotificationRoot);
        made.GetRootObject().Active = false;
        return cachedNotification[kind] = made;
    }

    private void SlideIn(NotificationHandler next)
    {
        var notification = next.Notification;
        notification.GetRootObject().Active = true;
        // With its pivot at the lower edge, as the reward toast has it, a message at zero stands
        // just above the root.
        notification.Transform.LocalPosition = Vector3.Zero;
        notification.Active();
        float inset = NotchConfigurator.GetSafeInsetTopInPixels(Input.deviceOrientation);
        // Down is negative: a height of 128 and an inset of 60 give -158.
        Slide(notification, -notification.GetHeight() - inset / 2, () => next.OnShow?.Invoke());
    }

    private void Slide(BaseGameNotification notification, float y, System.Action whenThere)
    {
        var mover = Mover.Assign(SceneObject).Setup(notification.GetRootObject(), new Vector3(0, y, 0)).Local().XY()
            .SetEase(TweenHelper.Ease.OutCubic).In(SlideTime);
        mover.OnAnimationEnd += _ => whenThere();
        mover.StartAnimation();
    }

    private sealed class NotificationHandler(BaseGameNotification notification, float time, System.Action? onShow, System.Action? onHide)
    {
        public BaseGameNotification Notification => notification;

        public System.Action? OnShow => onShow;

        public System.Action? OnHide => onHide;

        public bool HidesByItself { get; } = time > 0;

        public float TimeLeft { get; set; } = time;
    }
}
