/*
 * Chooses what OnPopupClose queues for a player who leaves without a life. A starter package on
 * offer for the NoLives place wins outright. Otherwise a weighted draw with equal weights decides
 * between the fanpage and the gold shop, and a proposal enters it only if its action is set and
 * its condition holds now.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>One more way to lives for who leaves without any.</summary>
public sealed partial class BuyLivesPopupConfigurator
{
    /// <summary>A proposal, and whether it makes sense now.</summary>
    public readonly record struct PossibleAction(Func<bool> IsPossible, FlowAction? Action);

    public ShowStarterPackagePopup? StarterPackageAction;
    public FlowAction? ShowSuggestLikeAction;
    public GoldBuy? BuyGoldAction;

    private static bool DoSuggestFanpage() =>
        PlayerProgress.instance is { } progress && Facebook.instance?.DoSuggestFanpage(progress.CurrentLevel, AD_PLACEMENT) == true;

    private FlowAction? ChooseProposal()
    {
        const LongEvent.Visibility here = LongEvent.Visibility.NoLives;
        if (StarterPackageAction is not null && StarterPackageBaseConfigurator.OfferAt(here) is not null)
        {
            // Visibility is set on a copy, so the action held in the field stays unchanged.
            var offer = DataAsset.Copy(StarterPackageAction);
            offer.Visibility = here;
            return offer;
        }
        PossibleAction[] proposals = [new(DoSuggestFanpage, ShowSuggestLikeAction), new(DoSuggestGoldProduct, BuyGoldAction)];
        var chances = Random.MakeWeightenPicks(proposals, [1, 1], proposal => proposal.Action is not null && proposal.IsPossible());
        return Random.WeightRandom(chances).Action;
    }

    /// <summary>A package of gold helps when endless lives come with it.</summary>
    private bool DoSuggestGoldProduct()
    {
        if (!Store.TakesMoney || Reachability.instance?.InternetReachable != true || GoldProducts.instance is not { } packages)
            return false;
        // One immortality item in any row of any recommended package is enough; a package that is
        // not found counts as a no.
        return packages.GetRecommendedProducts(Player.instance!.IsPaying)
            .Any(id => packages.Get(id)?.Items?.SelectMany(row => row).Any(item => ProductHelper.IsImmortalityProduct(item.Id)) == true);
    }
}
