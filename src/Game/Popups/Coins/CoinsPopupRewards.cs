/*
 * Plays what comes out of a gift and hands out its reward. FlyOut has to run first, because it
 * fills the list that HasChoice and PickRandom read, and it lets clicks through only when the last
 * arrival is over. A click and PickRandom both end in GatherReward, where RewardPicked lets just
 * the first of them count.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa;

/// <summary>A balloon for each thing that a gift could hold. Whichever the player pops has the reward that the server has drawn.</summary>
public sealed class CoinsPopupRewards : Component
{
    private const float StarPause = 0.4f;

    private static readonly string[] Colours = ["red", "green", "blue"];

    /// <summary>Makes one balloon.</summary>
    public Template CoinReward = null!;

    public SceneObject ClaimButton = null!;

    /// <summary>Told when the reward has been handed out.</summary>
    public Action? OnPicked;

    private readonly List<CoinsRewardObject> balloons = [];

    public bool RewardPicked { get; private set; }

    public bool HasChoice => balloons.Count > 1;

    public IEnumerator FlyOut(RewardSet set, Transform gift, Pace pace)
    {
        // A set that names no choices still has its reward.
        int count = Math.Max(1, set.PossibleRewards.Count);
        // The width is shared among at least three places, so one or two balloons keep the spacing
        // of three. At a width of 600 the pitch is 200, and three balloons stand at -200, 0 and
        // 200.
        float pitch = ((RectTransform)Transform).Size.X / Math.Max(count, Colours.Length);
        string[] colours = [.. Colours.Shuffle()];
        Routine? last = null;
        for (int i = 0; i < count; i++)
        {
            var balloon = CoinReward.Instantiate(Transform).GetComponent<CoinsRewardObject>()!;
            balloons.Add(balloon.Named($"Balloon{i + 1}").At(Corner.Middle, (i - (count - 1) / 2f) * pitch, 6));
            last = StartRoutine(balloon.Arrive(gift, count > 1 ? colours[i % colours.Length] : null, pace));
            yield return pace.Over(StarPause);
        }
        while (last is { IsDone: false }) yield return null;
        foreach (var balloon in balloons) balloon.Offer(GatherReward);
    }

    /// <summary>
    /// Needs a balloon from FlyOut, since an empty list has no place to draw.
    /// </summary>
    public void PickRandom() => GatherReward(balloons[System.Random.Shared.Next(balloons.Count)]);

    private void GatherReward(CoinsRewardObject clicked)
    {
        // Without a waiting reward this returns before RewardPicked is set, so a later pick can
        // still succeed.
        if (RewardPicked || Coins.instance!.GetFirstRewardSet() is not { RewardItem: { } won } set) return;
        RewardPicked = true;
        List<RewardItem> others = [.. set.PossibleRewards];
        // Takes out one entry only, so a prize that is listed twice can still show up in a missed
        // balloon.
        others.Remove(won);
        foreach (var (i, other) in balloons.Where(balloon => balloon != clicked).Index())
            other.Reveal(others.ElementAtOrDefault(i), isWon: false);
        SoundController.Say(HasChoice ? Sounds.BalloonPop : Sounds.RewardAppears);
        clicked.Reveal(won, isWon: true);
        clicked.Reward.SendOff(won);
        ClaimButton.Active = true;
        StartRoutine(new Pace().Pop(ClaimButton.Transform));
        Coins.instance.RemoveFirstRewardSet();
        OnPicked?.Invoke();
    }
}
