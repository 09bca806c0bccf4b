namespace Noxa;

public delegate void MyProfileChangeCallback(string? name, string? avatar);

/// <summary>How the player shows themselves to others.</summary>
public interface IMyProfile
{
    /// <summary>Raised after every answer of the server, also when it has changed nothing.</summary>
    event MyProfileChangeCallback? OnProfileChanged;

    /// <summary>What is empty stays as it is; when both are, nothing is sent and no result follows.</summary>
    /// <param name="name">As others shall read it.</param>
    /// <param name="avatar">The address of one of the game's pictures, or <see cref="MyProfile.FBAvatarName"/>.</param>
    /// <param name="onResult">Hears the server's answer.</param>
    void SetProfile(string? name, string? avatar, Action<MyProfileResult>? onResult);

    string? GetName();

    string? GetAvatar();

    AvatarType GetAvatarType();

    /// <summary>The player has a name and a picture.</summary>
    bool IsSetup();

    bool IsEditable();

    void DebugResetProfile();
}
