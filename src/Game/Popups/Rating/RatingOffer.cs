using Noxa.Remote;

namespace Noxa.Ui;

/// <summary>Leads to the question how the player likes the game; gone where there is no place to rate it.</summary>
public sealed class RatingOffer : Component
{
    /// <summary>Some page of a store takes it, or the system itself.</summary>
    public static bool IsPossible => NativeAppStore.instance is not null
        || (RemoteConfig.instance?.NewReviewMethod == true && ReviewManager.instance is not null);

    protected override void Start() => SceneObject.Active = IsPossible;
}
