/*
 * Shows the coin round's state, then plays at most one scene. Configure sets up train, gifts,
 * slider and text, and starts HandOut if a reward waits, or SeeOut if the round expired with coins
 * collected and gifts still pending. Both routines wait until the popup is shown and the lesson is
 * over. Meanwhile ClosePopup decides from isRewarding and the state of the rewards whether a press
 * hurries, picks or closes.
 */
using System.Collections;

namespace Noxa;

/// <summary>Shows how the coin event stands. It hands out one reward that waits, or sees a round out whose time is up.</summary>
public sealed class CoinsPopupConfigurator : PopupConfigurator
{
    private const string TRANS_RECEIVED_DESCRIPTION = "popup.coins_reward.received_description1";
    private const string TRANS_RECEIVED_ALL_DESCRIPTION = "popup.coins_reward.received_all_description1";
    private const string TRANS_TIMELEFT_DESCRIPTION = "popup.coins_reward.timeleft_description1";
    private const string TRANS_CHOOSE_DESCRIPTION = "popup.coins_reward.choose_description1_mobile";
    private const float HurriedSpeed = 10, FadeSeconds = 1;

    public LocalizedText Description = null!;

    /// <summary>The bar and the countdown, which make room for the rewards.</summary>
    public CanvasGroup Standing = null!;

    public CanvasGroup RewardsPanel = null!;
    public SceneObject OkayButton = null!;
    public CoinsPopupTrain Train = null!;
    public CoinsPopupRewards Rewards = null!;
    public CoinsPopupGifts Gifts = null!;
    public CoinsSliderConfigurator SliderConfigurator = null!;
    public PopupLesson Lesson = null!;

    /// <summary>
    /// Shared by the animations of both routines, so the one Speed that ClosePopup sets hurries
    /// whatever is playing.
    /// </summary>
    private readonly Pace pace = new();
    /// <summary>
    /// isRewarding holds from Configure until the rewards have flown out; in that time closing only
    /// hurries.
    /// </summary>
    private bool isShown, isRewarding;

    protected override bool CanConfigure => Coins.instance is not null;

    private static ICoinsState Round => Coins.instance!;

    public override void OnPopupShowed() => isShown = true;

    /// <summary>Nobody leaves without the reward: the first press hurries the show, the next one pops a balloon.</summary>
    public void ClosePopup()
    {
        if (isRewarding) pace.Speed = HurriedSpeed;
        else if (RewardsPanel.SceneObject.Active && !Rewards.RewardPicked && Round.GetFirstRewardSet() is not null) Rewards.PickRandom();
        else
        {
            // The round is ended only when its time is up, another follows and no reward is left
            // to hand out.
            if (Round.IsExpired && Round.HasNext && Round.GetFirstRewardSet() is null) Round.EndCurrentEvent();
            Actions.CloseThisPopup();
        }
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(ClosePopup, includeInactive: true);
        var reward = Round.GetFirstRewardSet();
        // endsShort: time is up with at least one coin, but gifts remain out of reach.
        bool hasGifts = Round.PendingGifts > 0, endsShort = Round.IsExpired && Round.TotalAmount >= 1 && hasGifts;
        Train.Blockades.Configure(Round.PendingGifts);
        Train.IsLoaded = !Round.IsExpired && reward is null && Round.TotalAmount > 0;
        // "&&" binds before "||": a reward is always work, while a short ending is work only if
        // coins lie beyond the last requirement or the end has yet to be forced. An expired round
        // without work shows a sleeping train.
        bool hasWork = reward is not null || endsShort && (Round.CurrentEventRelativeAmount > 0 || !Round.IsEndForced);
        if (hasWork || !Round.IsExpired) Train.Idle();
        else Train.Sleep();
        Gifts.Configure();
        SliderConfigurator.SceneObject.Active = hasGifts;
        if (hasGifts) SliderConfigurator.Configure();
        Describe(reward is not null, hasGifts);
        Lesson.Begin("SpecialCoins");
        (isRewarding, OkayButton.Active) = (reward is not null, reward is null);
        // A waiting reward goes before the ending, even in an expired round.
        if (reward is not null) StartRoutine(HandOut(reward));
        else if (endsShort) StartRoutine(SeeOut());
    }

    /// <summary>While no button is there for it, Enter does what closing does.</summary>
    protected override void Update()
    {
        if (!OkayButton.Active && !Rewards.RewardPicked && !Lesson.IsActive && Input.GetKeyDown(KeyCode.Return)) ClosePopup();
    }

    /// <summary>
    /// Expiry decides the text before a reward does. The number is that of the reward now handed
    /// out: with 3 gathered and 2 of them pending, 3 + 1 - 2 gives 2.
    /// </summary>
    private void Describe(bool getsReward, bool hasGifts)
    {
        string collected = TextHelper.GetCoinItemName(Round.CurrentCoinIcon);
        if (Round.IsExpired) Description.Say(TRANS_TIMELEFT_DESCRIPTION, collected);
        else if (getsReward)
            Description.Say(TRANS_RECEIVED_DESCRIPTION, $"{Round.GatheredRewardsCount + 1 - Round.PendingRewards.Count()}");
        else Description.Say(hasGifts ? null : TRANS_RECEIVED_ALL_DESCRIPTION, collected);
    }

    private IEnumerator HandOut(RewardSet reward)
    {
        while (!isShown || Lesson.IsActive) yield return null;
        yield return Train.Collect(Round.CurrentEventRequirementRelative, pace);
        yield return Train.MoveTrain(1, pace);
        // Only after the train has come the whole way, so that the barrier doesn't open ahead of
        // it.
        Train.Blockades.OpenClosest();
        RewardsPanel.SceneObject.Active = true;
        // One fades in as the other fades out: at a share of 0.25 the rewards stand at 0.25 and
        // the bar at 0.75.
        yield return pace.Over(FadeSeconds, share => (RewardsPanel.Alpha, Standing.Alpha) = (share, 1 - share));
        yield return Gifts.Open(pace);
        yield return Rewards.FlyOut(reward, Gifts.PrizePosition, pace);
        // The rewards fly from the gift's position, so it may go only now.
        Gifts.RemoveCurrent();
        // From here on a press on close picks a reward instead of hurrying.
        isRewarding = false;
        // Set before the pick below, so that an automatic one changes the text too.
        Rewards.OnPicked = () => Description.Say("popup.coins_reward.picked");
        if (Round.ShowRewards || !Rewards.HasChoice) Rewards.PickRandom();
        else Description.Say(TRANS_CHOOSE_DESCRIPTION);
    }

    /// <summary>The last coins fly once; the train goes as far as they reach, and falls asleep.</summary>
    private IEnumerator SeeOut()
    {
        while (!isShown || Lesson.IsActive) yield return null;
        // The first visit after expiry forces the end and lets the coins beyond the previous
        // requirement fly: 130 in all with 100 before gives 30. A visit that finds the end forced
        // moves the train instead.
        if (!Round.IsEndForced)
        {
            Round.ForceEnd();
            yield return Train.Collect(Round.TotalAmount - Round.PrevRequirement(), pace);
        }
        else if (Round.CurrentEventRelativeAmount is > 0 and var rest)
        {
            // If the coins have flown before, the train starts loaded and they don't fly again.
            // The state is read before the call below reports the collecting as ended.
            bool haveFlown = Train.IsLoaded = Round.AnimationPlayed;
            // The cast keeps the fraction: 30 coins of 120 move the train 0.25 of the way, and
            // more than enough counts as 1.
            float reach = Math.Min(1, rest / (float)Round.RelativeRequirement());
            Round.SetCollectingEndedOnCoinsEnd(true);
            if (!haveFlown) yield return Train.Collect(rest, pace);
            yield return Train.MoveTrain(reach, pace);
        }
        Train.Sleep();
    }
}
