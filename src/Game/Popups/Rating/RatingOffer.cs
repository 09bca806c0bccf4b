namespace Noxa.Ui;

/// <summary>Leads to the question how the player likes the game; gone where there is no place to rate it.</summary>
public sealed class RatingOffer : Component
{
    protected override void Start() => SceneObject.Active = NativeAppStore.instance is not null;
}
