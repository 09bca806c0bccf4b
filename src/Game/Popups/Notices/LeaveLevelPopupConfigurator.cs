/*
 * Shows the stakes of the running level as icons and as a sentence, or an endless heart when
 * nothing is lost.
 */
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>Says what leaving a level costs.</summary>
public sealed class LeaveLevelPopupConfigurator : PopupConfigurator
{
    public Image Heart = null!;

    /// <summary>For all that goes besides a life.</summary>
    public ItemSpawner[] Things = [];
    public LocalizedText Price = null!;

    protected override bool CanConfigure => Game.instance is not null;

    protected override void Configure(object? action)
    {
        Stake[] stakes = [.. Game.instance!.FindStakes(GameBoardController.GameState?.SpecialItems ?? 0)];
        // Counts on a life being the first stake: further back it would get no picture, as the
        // loop below leaves it out.
        Heart.SceneObject.Active = stakes.Length == 0 || stakes[0].What == Stake.Kind.Life;
        // Zip ends with the shorter side, so surplus stakes appear only in the sentence.
        foreach (var (place, stake) in Things.Zip(stakes.Where(stake => stake.What != Stake.Kind.Life)))
        {
            place.SceneObject.Active = true;
            place.SpawnIconByName(stake.Icon, stake.Amount);
        }
        if (stakes.Length > 0)
        {
            Price.Say("popup.quit_level.description", List([.. stakes.Select(stake => stake.Name)]));
            return;
        }
        Heart.Sprite = Art.Find(Pictures.Interface.HeartInfinite);
        Price.Say("popup.quit_level.free");
    }

    /// <summary>
    /// Needs at least one name. Three names A, B, C put "A, B" into {0} and C into {1}.
    /// </summary>
    private static string List(string[] names) => names.Length == 1
        ? names[0]
        : Texts.instance!.Get("stake.and").Replace("{0}", string.Join(", ", names[..^1])).Replace("{1}", names[^1]);
}
