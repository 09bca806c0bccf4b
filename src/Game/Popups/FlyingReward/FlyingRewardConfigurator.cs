/*
 * Runs the popup of a flying reward; one that is not from the booster machine only switches the
 * frame. For the machine, Configure first makes sure that an ad or the consent question is
 * possible, then draws a booster for each slot, fills the slots and starts DrawSpecialBoosters,
 * which unlocks the buttons at its end. WatchAd passes the chosen booster on to a gift popup, and
 * Game hears of it when that popup closes. SpecialBoosters, SlotItems and SlotButtons run in
 * parallel: one index is one slot.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Draws three boosters, of which the player may have one for watching an ad.</summary>
public sealed class FlyingRewardConfigurator : PopupConfigurator
{
    public const int SLOT_COUNT = 3;

    private const float AppearSeconds = 0.5f, MachineSpeed = 2;

    /// <summary>The plank that the balloons carry when there is no machine.</summary>
    private const string Plank = "Layer_1";

    /// <summary>
    /// One row for each slot. The rows also replace bad entries, so there must be SLOT_COUNT of
    /// them and none may be empty.
    /// </summary>
    private static readonly SpecialBoosterDefinition[][] DefaultDrawSetup =
    [
        [new(SpecialBoosterType.StellarCircle, 1), new(SpecialBoosterType.TrippleWand, 1)],
        [new(SpecialBoosterType.MeteorCircle, 1), new(SpecialBoosterType.MagicTornado, 1)],
        [new(SpecialBoosterType.Bomb, 2), new(SpecialBoosterType.GoldMixture, 1)],
    ];

    public PopupFrameCustomizer Framer = null!;
    public Puppet BoosterMachine = null!;
    public Puppet Balloons = null!;

    /// <summary>In the machine's windows.</summary>
    public SpecialBoosterElementSpawner[] SpecialBoosters = [];

    public CanvasGroup Slots = null!;
    public ItemSpawner[] SlotItems = [];
    public AdButton[] SlotButtons = [];
    public ItemPopup ItemPopupAction = null!;

    private readonly Random random = new();

    protected override bool CanConfigure => Ads.instance is not null;

    /// <summary>A setup that can't fill the machine is dropped as a whole; a single bad entry gives way to a built-in one.</summary>
    public static IReadOnlyList<SpecialBoosterDefinition[]> ForceDrawSetupIntegrity(List<SpecialBoosterDefinition[]>? setup, Random random)
    {
        // A bad entry is replaced from the row with the number of its place in the slot. From the
        // fourth place on there is no such row, so a bad entry there drops the whole setup.
        if (setup is not { Count: >= SLOT_COUNT } || setup.Exists(slot => slot.Length == 0 || !slot.Skip(SLOT_COUNT).All(IsBooster)))
            return DefaultDrawSetup;
        // A bad second entry, in whichever slot, becomes a MeteorCircle or a MagicTornado. The
        // result is new arrays, so the given setup stays unchanged.
        return setup.ConvertAll(slot =>
            slot.Select((entry, at) => IsBooster(entry) ? entry : Pick(DefaultDrawSetup[at], random)).ToArray());
    }

    protected override void Configure(object? action)
    {
        if (action is not ShowFlyingRewardPopup popup) return;
        Framer.Current = popup.IsBM ? 1 : 2;
        Framer.UpdateVisibility();
        Balloons.FindPart(Plank)!.IsVisible = false;
        if (!popup.IsBM) return;

        var ads = Ads.instance!;
        var displayer = ads.GetAdDisplayer(AdPlaces.FLYING_BM, ignoreMaxOffers: false, ignoreMaxStarts: true);
        // Without a displayer the popup may still stay, provided that the consent question can be
        // asked again.
        if (ads.GetPlace(AdPlaces.FLYING_BM) is not GameAdPlace place
            || (displayer is null && !ads.CanRetriggerCMP(place.Name, isOffered: true)))
        {
            Actions.CloseThisPopup();
            return;
        }
        ads.Offered(place.Name);
        var setup = ForceDrawSetupIntegrity(place.DrawSetup, random);
        for (int slot = 0; slot < SLOT_COUNT; slot++) Fill(slot, Pick(setup[slot], random));
        StartRoutine(DrawSpecialBoosters());
    }

    private static bool IsBooster(SpecialBoosterDefinition entry) => entry.IsValid() && entry.Type != SpecialBoosterType.EmptySlot;

    /// <summary>
    /// All entries are equally likely, so one that is listed twice has twice the chance. An empty
    /// array would fail here.
    /// </summary>
    private static SpecialBoosterDefinition Pick(SpecialBoosterDefinition[] candidates, Random random) =>
        candidates[random.Next(candidates.Length)];

    private static IEnumerator FadeIn(CanvasGroup thing, bool grows)
    {
        // After 0.25 seconds the alpha is 0.5. The loop ends without reaching 1 exactly, so the
        // end values are set after it.
        for (float time = 0; time < AppearSeconds; time += Time.DeltaTime)
        {
            thing.Alpha = time / AppearSeconds;
            if (grows && !PressMotion.IsCalm) thing.Transform.LocalScale = new Vector3(Ease.Back.At(thing.Alpha));
            yield return null;
        }
        (thing.Alpha, thing.Transform.LocalScale) = (1, Vector3.One);
    }

    /// <summary>
    /// The closure keeps this slot's button and booster, so a press gives what was drawn here.
    /// </summary>
    private void Fill(int slot, SpecialBoosterDefinition booster)
    {
        var button = SlotButtons[slot];
        SpecialBoosters[slot].SpawnIconByType(booster.Type, -1);
        SlotItems[slot].SpawnIconByProductId(button.ProductId = SpecialBoostersMap.GetIdFromType(booster.Type), -1);
        SlotItems[slot].IconAmount!.Value = $"x{booster.Amount}";
        (button.AdPlaceName, button.OnPressed) = (AdPlaces.FLYING_BM, () => WatchAd(button, booster));
        (button.OnCMPObtained, button.OnSuccess) = (DisableButtons, Actions.CloseThisPopup);
        // Three buttons are one offer.
        if (slot > 0) button.DisableOfferedTracking();
    }

    private IEnumerator DrawSpecialBoosters()
    {
        // One pull of the lever for each window. The prize below fades in alongside, while the
        // loop waits for the window's fade and then for the lever before it goes on.
        foreach (var (slot, window) in SpecialBoosters.Index())
        {
            var pull = BoosterMachine.Play($"active{slot + 1}", 1);
            pull.TimeScale = MachineSpeed;
            SoundController.Say(Sounds.Lever);
            StartRoutine(FadeIn(SlotItems[slot].GetComponentInParent<CanvasGroup>()!, grows: false));
            yield return FadeIn(window.GetComponent<CanvasGroup>()!, grows: true);
            while (pull.IsPlaying) yield return null;
        }
        SoundController.Say(Sounds.RewardAppears);
        // The slots are built locked, so no ad can be chosen before the last booster is out.
        Slots.Interactable = true;
    }

    private void WatchAd(AdButton button, SpecialBoosterDefinition booster)
    {
        // The question about consent is no ad yet.
        if (!Ads.instance!.CanRetriggerCMP(AdPlaces.FLYING_BM, isOffered: true)) DisableButtons();
        // A copy, because the callback belongs to this one gift and must not stay on the shared
        // template.
        var gift = DataAsset.Copy(ItemPopupAction);
        // The gift is given only an amount, so the closure carries the booster itself.
        gift.OnCloseAction = () => Game.instance?.FlyingBMRewardReceived(booster);
        button.WatchAdAndSpawnItemPopup(AdPlaces.FLYING_BM, booster.Amount, gift);
    }

    private void DisableButtons()
    {
        foreach (var button in SlotButtons) button.Disable();
    }
}
