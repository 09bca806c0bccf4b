namespace Noxa.OG;

/// <summary>What a story tells. The narrower kinds below have the same numbers.</summary>
public enum Type
{
    LAND_COMPLETED = 0,
    LAND_ENTERED = 1,
    FRIEND_BEATEN = 2,
    FRIEND_PASSED = 3,
    LEVEL_COMPLETED = 4,
    NIGHTMARE_REACHED = 5,
}

public enum TypeLand
{
    Completed = 0,
    Entered = 1,
}

public enum TypeFriend
{
    Beaten = 2,
    Passed = 3,
}

public enum TypeReach
{
    Nightmare = 5,
}
