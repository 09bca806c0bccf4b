/*
 * Makes the small widgets from which the coin popups are put together. Each method creates the
 * pictures and texts first, then hands them to the component that fills them later, so the texts
 * start empty. CoinsPrize builds on EventReward.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    public static Sprite CoinPicture(Coins.CoinIcon icon) =>
        Art.Find(icon == Coins.CoinIcon.Clover ? Pictures.Items.Clover : Pictures.Interface.Coin);

    /// <summary>A reward's icon with its amount at the lower edge.</summary>
    public static CoinsRewardSetter EventReward(float size)
    {
        // The lettering takes 0.4 of the size but never less than 26: a reward of 92 gets 36.8,
        // one of 60 gets 26.
        var icon = Prize(size).At(Corner.Middle);
        var amount = Write("", Lettering.OnViolet with { Size = Math.Max(26, size * 0.4f) }).Named("Amount").At(Corner.Bottom, 0, 8);
        return Make<RectTransform>("Reward").Size(size, size).Containing(icon, amount).SceneObject
            .Add(new CoinsRewardSetter { RewardIcon = icon, AmountLabel = amount });
    }

    public static CoinsPrizeSwitcher CoinsPrize(float size)
    {
        // Gift and reward share the middle, and only the gift is awake at first. ShowStep later
        // leaves just one of them active.
        var gift = Figure(Pictures.Events.Gift, size, "green").At(Corner.Middle);
        var prize = new CoinsPrizeSwitcher
        {
            Gift = gift.SceneObject.Add(new CoinsGiftSetter { Armature = gift.Puppet }),
            Reward = EventReward(size * 0.85f).At(Corner.Middle).Asleep(),
        };
        return Make<RectTransform>("Gift").Size(size, size).Containing(gift, prize.Reward).SceneObject.Add(prize);
    }

    /// <summary>A clock and the time until an event ends.</summary>
    public static Stack RunsFor(TimeCountdown timer)
    {
        // The time has a fixed width, so that the row does not shift as its digits change.
        var style = Lettering.Label with { Size = 38 };
        (timer.TimeCounter, timer.DaysCounter) = (Write("", style).Left().Width(TimeWidth), Write("", style));
        timer.DaysSuffix = timer.ShowDaysOnlyIfGreaterThan0 = true;
        return Row(12, Figure(Pictures.Interface.Clock, 52), timer.DaysCounter, timer.TimeCounter).Named("Countdown").Height(56)
            .With(timer);
    }
}
