namespace Noxa;

public delegate void ProfileChanged(string name, string avatar);

/// <summary>How the player shows themselves to others.</summary>
public partial interface IMyProfile
{
    event ProfileChanged? OnProfileChanged;

    bool IsEditable();

    /// <summary>The player has chosen a name and a picture.</summary>
    bool IsSetup();

    /// <summary>Empty as long as the player has chosen none.</summary>
    string GetAvatar();

    void SetProfile(string name, string avatar, Action<bool>? callback);
}

/// <summary>Holds the profile of the run.</summary>
public sealed partial class MyProfile
{
    public static IMyProfile? Instance { get; set; }
}
