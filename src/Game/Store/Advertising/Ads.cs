namespace Noxa;

public sealed partial class Ads
{
    public static IAds? instance;
}
