namespace Noxa;

/// <summary>
/// Who has ever signed in on this device. They can come back for what is theirs; a guest can't: whoever signs in next is the same person,
/// or has taken the device over.
/// </summary>
public static class SignedInPlayers
{
    public static bool Contains(PlayerId id) => Machine.Preferences.HasKey(Key(id));

    public static void Add(PlayerId id)
    {
        if (!SavedData.IsGivenUp) Machine.Preferences.SetInt(Key(id), 1);
    }

    private static string Key(PlayerId id) => "Noxa.SignedIn." + id;
}
