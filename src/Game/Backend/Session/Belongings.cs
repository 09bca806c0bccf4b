using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// What belongs to an account and changes with it, whichever sign-in, sign-out or answer of the server has brought the next one. All else
/// is the device's and stays: levels, boosters and lives, and what tells of them.
/// </summary>
internal sealed class Belongings(SessionServices services)
{
    /// <summary>Events that tell of the levels on this device.</summary>
    private static readonly EventId[] Progress =
    [
        EventId.LevelLocked, EventId.LevelUnlocked, EventId.NoLives, EventId.SpecialModeUnlock, EventId.EpisodeCompleted,
        EventId.ItemUnlocked, EventId.SpecialBoosterUnlocked, EventId.GameCompleted, EventId.JustGotAHat,
    ];

    /// <summary>The next account's news, rounds and offers come with the server's answers.</summary>
    public void HandOver(PlayerId former, PlayerId next)
    {
        services.Events.RemoveEvents(IsPersonal);
        SpecialSaleService.Instance?.UpdateProductsDefinitions(0, []);
        services.Coins.Leave();
        services.SpecialItems.Leave();
        services.Team.Leave();
        services.GoldMine.Leave();
        services.GoldProducts.ForgetSetup();
        services.Ads.ClearEnabled();
        services.ABTests.ClearAll();
        services.Toplists.Clear();
        Requests.instance?.Leave();
        TakeSettings(next, isSamePerson: !SignedInPlayers.Contains(former));
        if (CookieManager.instance is not { Storage: var cookies }) return;
        cookies.Rename(Cookie.SEND_LIFE, Aside(former));
        cookies.Rename(Aside(next), Cookie.SEND_LIFE);
    }

    /// <summary>Rewards are the device's, and their popups only tell of them.</summary>
    private static bool IsPersonal(Event e) => !Array.Exists(Progress, id => id == e.Id) && (e.GivenAs is null || e is CollectingEvent);

    private static string Aside(PlayerId player) => $"{player}_{Cookie.SEND_LIFE}";

    private void TakeSettings(PlayerId next, bool isSamePerson)
    {
        services.PlayerPrefs.SetPrefsId(next.ToString());
        if (Options.instance is not { } former) return;
        var own = Options.instance = new Options(services.PlayerPrefs) { IsMuted = former.IsMuted };
        // The network's login is the device's, and what is open goes with the levels.
        own.HasEarlyNightmares |= former.HasEarlyNightmares;
        (own.EverLoggedToFacebook, own.EverLoggedOutFromFacebook) = (former.EverLoggedToFacebook, former.EverLoggedOutFromFacebook);
        if (isSamePerson)
        {
            (own.MusicEnabled, own.SoundEnabled) = (former.MusicEnabled, former.SoundEnabled);
            (own.PlayInNightmareMode, own.UseStellarFieldBooster) = (former.PlayInNightmareMode, former.UseStellarFieldBooster);
        }
        Options.TriggerChanged();
    }
}
