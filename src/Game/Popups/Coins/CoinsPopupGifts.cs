using System.Collections;
using Noxa.Assets;

namespace Noxa;

/// <summary>The gifts still to come, each over its blockade. The last place is that of the last requirement.</summary>
public sealed class CoinsPopupGifts : Component
{
    public CoinsPrizeSwitcher[] GiftLocations = [];

    private CoinsPrizeSwitcher? CurrentGift;

    public Transform PrizePosition => (CurrentGift ?? GiftLocations[0]).Transform;

    public void Configure()
    {
        var coins = Coins.instance!;
        int first = GiftLocations.Length - coins.PendingGifts, steps = coins.GetRequirements()?.Count ?? 0;
        foreach (var (place, location) in GiftLocations.Index())
        {
            location.SceneObject.Active = place >= first;
            if (place >= first) location.ShowStep(steps - GiftLocations.Length + place);
        }
        CurrentGift = GiftLocations.ElementAtOrDefault(first);
    }

    /// <summary>A reward that lies open has nothing to unwrap.</summary>
    public IEnumerator Open(Pace pace)
    {
        if (CurrentGift is not { Gift.SceneObject.Active: true }) yield break;
        SoundController.Say(Sounds.GiftOpen);
        CurrentGift.Gift.Armature.IsLively = false;
        yield return pace.Over(CurrentGift.Gift.Armature.Play("active", 1).Duration * 0.7f);
    }

    public void RemoveCurrent() => CurrentGift?.SceneObject.Active = false;
}
