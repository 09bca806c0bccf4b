/*
 * Lets a tester register or toggle a fixed list of ad places and read what the ad service then
 * holds. Each button passes one of the service's debug methods to Change, which runs it on the
 * whole list and then rebuilds the note through Start. The service is looked up when a button is
 * pressed.
 */
using System.Globalization;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugAds : Component, IDebugSection
{
    private static readonly AdPlace[] Places =
    [
        new(AdPlaces.NO_LIVES), new(AdPlaces.END_SWIPE_1), new(AdPlaces.END_SWIPE_2), new(AdPlaces.END_SWIPE_3), new(AdPlaces.END_SWIPE_4),
        new(AdPlaces.RESTORE_BM), new SpecialBoostersAdPlace(AdPlaces.SPECIAL_BOOSTERS, Diamonds: 500), new(AdPlaces.AFTER_GAME),
        new(AdPlaces.LEVEL_WIN), new(AdPlaces.LEVEL_WIN_REWARDED), new(AdPlaces.FLYING_BM), new(AdPlaces.AMULET_REWARD),
    ];

    private readonly Text enabledPlaces = Note();

    public Node[] Furnish() =>
        [Deeds(Deed("Enable all", EnablePlaces), Deed("Toggle all", TogglePlaces), Deed("Ad inspector", ShowAdInspector)), enabledPlaces];

    public static void ShowAdInspector() => Need(AdNetwork.instance).ShowInspector(error =>
    {
        if (error is not null) Logger.LogError("Ads - Can't show ad inspector: " + error);
    });

    public void EnablePlaces() => Change(Need(Ads.instance as Ads).DebugAddPlace);

    public void TogglePlaces() => Change(Need(Ads.instance as Ads).DebugTogglePlace);

    protected override void Start()
    {
        // Without a service of type Ads the query is null and the note lists nothing. Places that
        // share a name get one entry.
        var places = (Ads.instance as Ads)?.AllPlaces.Select(place => place.Name).Distinct().Select(Describe);
        enabledPlaces.Value = "Enabled: " + string.Join(", ", places ?? []);
    }

    /// <summary>A place without limits counts nothing.</summary>
    private static string Describe(string place)
    {
        // Only the query in Start calls this, and it yields names only when the cast has
        // succeeded, so the instance is there.
        var ads = (Ads)Ads.instance!;
        if (ads.GetCounter(place) is null) return place;
        // The service counts in Unix seconds; the tester reads local time.
        var since = DateTimeOffset.FromUnixTimeSeconds(ads.GetStartTimestamp(place)).ToLocalTime();
        return string.Create(CultureInfo.InvariantCulture, $"{place} (since {since:HH:mm}: {ads.GetStartsCount(place)} started, ")
            + $"{ads.GetOffersCount(place)} offered, {ads.GetCount(place)} watched)";
    }

    private void Change(Action<AdPlace> change)
    {
        Array.ForEach(Places, change);
        // The note is fixed text, so it is built again after the change.
        Start();
        if (AdNetwork.instance is null) Report("This game has no ad network, so no place shows an ad.");
    }
}
