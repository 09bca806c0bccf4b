/*
 * Sets up special items as a kind of Rounds, showing the game just each tier's first reward.
 */
namespace Noxa.Server;

public sealed class ItemRounds() : Rounds<ItemRounds.ItemRound>("specialItems", (Events.ItemsRun, Events.ItemsEnd, Events.ItemsReward))
{
    protected override string ThresholdsKey => "requiredItems";

    protected override object DescribeChoices(Tier tier) => tier.Rewards[0];

    public sealed class ItemRound : Round;
}
