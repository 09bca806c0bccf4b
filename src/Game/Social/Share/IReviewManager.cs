namespace Noxa;

/// <param name="Error">Names what went wrong; null for nothing.</param>
/// <param name="ReviewInfo">Belongs to the system, which wants it back.</param>
public readonly record struct ReviewResponse(string? Error, object? ReviewInfo = null);

/// <summary>A system's own way to let players rate the game without leaving it.</summary>
public interface IReviewManager
{
    void RequestReviewFlow(Action<ReviewResponse> onCompleted);

    void LaunchReviewFlow(object? reviewInfo, Action<ReviewResponse> onCompleted);
}

/// <summary>Holds what the system offers. Desktop systems offer nothing.</summary>
public sealed partial class ReviewManager
{
    public static IReviewManager? instance;
}
