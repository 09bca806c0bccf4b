namespace Noxa;

public static class NotificationConst
{
    /// <summary>Who has come beyond this level is asked whether the game may call them back.</summary>
    public static readonly Level ASK_PERMISSIONS_LEVEL = new(4);

    /// <summary>Gifts are planned for newcomers up to this level.</summary>
    public static readonly Level GIFT_OCCURED_LEVEL = ASK_PERMISSIONS_LEVEL + 1;
}
