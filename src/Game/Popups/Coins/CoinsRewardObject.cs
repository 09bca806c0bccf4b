using System.Collections;
using Noxa.Assets;

namespace Noxa;

/// <summary>A star that flies out of a gift and becomes a balloon, in which a reward hides.</summary>
public sealed class CoinsRewardObject : Component
{
    private const float FlightSeconds = 1, FlightArc = 90, WonSize = 1.6f, MissedSize = 0.85f, MissedAlpha = 0.55f;

    public Puppet Balloon = null!;
    public SceneObject Arrow = null!;
    public SceneObject Star = null!;
    public CoinsRewardSetter Reward = null!;
    public Button Button = null!;

    /// <param name="from">The gift.</param>
    /// <param name="colour">Of the balloon; without one the star just goes out.</param>
    /// <param name="pace">Of the whole show.</param>
    public IEnumerator Arrive(Transform from, string? colour, Pace pace)
    {
        (Star.Active, Star.Transform.Position) = (true, from.Position);
        SoundController.Say(Sounds.RewardFly);
        yield return pace.Fly(Star.Transform, Transform, FlightSeconds, FlightArc);
        Star.Active = false;
        if (colour is null) yield break;
        (Balloon.Colour, Balloon.SceneObject.Active) = (colour, true);
        Balloon.Play("spawn", 1);
        SoundController.Say(Sounds.RewardLand);
    }

    public void Offer(Action<CoinsRewardObject> pick)
    {
        Arrow.Active = Balloon.SceneObject.Active;
        Button.OnClick += () => pick(this);
    }

    public void Reveal(RewardItem? reward, bool isWon)
    {
        Arrow.Active = false;
        Reward.Configure(reward);
        if (!isWon) Reward.SceneObject.Add<CanvasGroup>().Alpha = MissedAlpha;
        StartRoutine(new Pace().Pop(Reward.Transform, 0.5f, isWon ? WonSize : MissedSize));
        if (!Balloon.SceneObject.Active) return;
        Balloon.Completed += _ => Balloon.SceneObject.Active = false;
        Balloon.Play(isWon ? "destroy" : "discover", 1);
    }
}
