namespace Noxa;

/// <summary>Holds the avatars of the run.</summary>
public sealed partial class PlayerAvatars
{
    public static IPlayerAvatars? instance;
}
