namespace Noxa;

public enum AvatarType
{
    /// <summary>A picture chosen in the game.</summary>
    CUSTOM = 0,

    /// <summary>A picture from outside, as that of the social network.</summary>
    EXTERNAL = 1,
}
