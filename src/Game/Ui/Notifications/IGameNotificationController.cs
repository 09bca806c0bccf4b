namespace Noxa.InGameNotification;

/// <summary>Shows messages one after the other.</summary>
public interface IGameNotificationController
{
    /// <summary>Stays until <see cref="HideCurrent"/>.</summary>
    /// <returns>The message, or null when there is none of that kind.</returns>
    BaseGameNotification? Show(GameNotification kind, System.Action? onShow);

    /// <param name="kind">What to show.</param>
    /// <param name="time">Seconds; 0 until <see cref="HideCurrent"/>.</param>
    /// <param name="onShow">It has slid in.</param>
    /// <param name="onHide">It has slid out.</param>
    BaseGameNotification? ShowAndHide(GameNotification kind, float time, System.Action? onShow, System.Action? onHide);

    void HideCurrent();

    float GetNotificationHeight(GameNotification kind);
}
