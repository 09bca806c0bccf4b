/*
 * Adds popups to the shared table All from the static constructor.
 */
using Noxa.StateFlow;

namespace Noxa.Gallery;

/// <summary>Popups of features that a server would have to start.</summary>
public static partial class Occasions
{
    /// <summary>
    /// C# runs the static field initializers before this body, so All is already filled with its
    /// first entries when AddStore and the lines below add theirs.
    /// </summary>
    static Occasions()
    {
        AddStore();
        All["MachineBooster"] = () => Fill(ActionTemplates.ShowMachineBooster, it => it.Product = ProductId.SpecialBoosterDynamite);
        All["TeamAsk"] = () => Fill(ActionTemplates.SuggestAskingTeam, it => it.Item = new RewardItem(ProductId.Amulet, 1));
        All["LoginLeft"] = () => ActionTemplates.RemoveAccount.OnLoginLeft!;
        All["NotRevoked"] = () => ActionTemplates.RemoveAccount.QueueOnFailedAppleRevoke!;
    }
}
