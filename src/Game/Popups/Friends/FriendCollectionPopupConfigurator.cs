/*
 * Gives each avatar place in the popup a friend from the player's profiles, or the default id
 * where the friends run out, then sets the bar and both texts from the same two counts.
 */
namespace Noxa;

/// <summary>Fills the popup's places with friends, and tells how many are still free.</summary>
public sealed class FriendCollectionPopupConfigurator : PopupConfigurator
{
    public Slider? ProgressBar;

    /// <summary>"{0}" of "{1}".</summary>
    public LocalizedText? ProgressBarDescription;

    /// <summary>"{0}" are missing.</summary>
    public LocalizedText? Description;

    protected override bool CanConfigure => Player.instance is not null && PlayerProfiles.instance is not null;

    protected override void Configure(object? action)
    {
        AvatarUI[] places = [.. SceneObject.GetComponentsInChildren<AvatarUI>()];
        // Taking no more friends than there are places keeps the missing count from going below
        // zero: seven friends for five places give 5 of 5 and 0 missing.
        PlayerId[] friends = [.. PlayerProfiles.instance!.AllNonExtraProfiles.Where(id => id != Player.instance!.Id).Take(places.Length)];
        foreach (var (i, place) in places.Index()) place.SetId(friends.ElementAtOrDefault(i));
        if (ProgressBar.IsAlive()) (ProgressBar.MaxValue, ProgressBar.Value) = (places.Length, friends.Length);
        ProgressBarDescription.Say(null, $"{friends.Length}", $"{places.Length}");
        Description.Say(null, $"{places.Length - friends.Length}");
    }
}
