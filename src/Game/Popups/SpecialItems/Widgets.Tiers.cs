/*
 * Lays out the row of three tiers and stores each part in the configurator, which later fills them
 * with counts, rewards and marks. A bar runs from the middle of the item at the left to the middle
 * of the last cushion, with a cushion at the end of each third.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <param name="tiers">Gets all the parts, and fills them.</param>
    /// <param name="width">From the item to the last reward.</param>
    /// <param name="size">Of the rewards' cushions.</param>
    public static RectTransform Tiers(SpecialItemsBaseConfigurator tiers, float width, float size)
    {
        const int Count = 3;
        // For a width of 576 and a size of 92 this is about 161.3, and the bar is 484 long, from
        // 46 to 530.
        float pitch = (width - size) / Count;
        tiers.ProgressBar = Bar(40).Width(Count * pitch).At(Corner.Middle);
        tiers.SpecialItem = Picture(Pictures.Items.Cake, size).Named("Item").At(Corner.Left, size / 2);
        (tiers.Counters, tiers.Rewards) = (new Text[Count], new CoinsRewardSetter[Count]);
        tiers.Thresholds = new SpecialItemsBaseConfigurator.SpecialItemThreshold[Count];
        var row = Make<RectTransform>("Tiers").Size(width, size).Containing(tiers.ProgressBar, tiers.SpecialItem);
        for (int tier = 0; tier < Count; tier++)
        {
            // The cushion's middle: about 207 for the first tier, and 530 for the last, whose edge
            // then lies exactly at 576.
            float end = size / 2 + (tier + 1) * pitch;
            // As wide as the gap between two cushions, about 69 here, and centred in it.
            tiers.Counters[tier] = Write("", Lettering.OnViolet with { Size = 24 }).Size(pitch - size, 36)
                .At(Corner.Left, end - pitch / 2, -1);
            tiers.Rewards[tier] = EventReward(size * 0.68f).At(Corner.Middle);
            var (lit, dull) = (Picture(Pictures.Interface.AvatarGold, size).Fill(), Picture(Pictures.Interface.AvatarLilac, size).Fill());
            var tick = Picture(Pictures.Interface.Check, size * 0.42f).At(Corner.TopRight, -8, 10);
            // Frame 1 is lit and frame 2 dull, which must agree with InReach and Beyond in
            // SpecialItemsBaseConfigurator.
            tiers.Thresholds[tier] =
                new(new() { Customs = [new(lit.SceneObject, true, false), new(dull.SceneObject, false, true)] }, tick.SceneObject);
            var marker = Layers(lit, dull, tiers.Rewards[tier], tick).With(tiers.Thresholds[tier].Framer);
            row.Containing(tiers.Counters[tier], marker.Size(size, size).At(Corner.Left, end));
        }
        return row;
    }
}
