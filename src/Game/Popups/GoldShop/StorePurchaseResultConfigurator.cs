/*
 * Shows how a purchase went: it plays an animation named by prefix and size, then counts up the
 * gold and lists the items if GoldProducts knows the package. An action of another type leaves the
 * popup as it was built. Amount and Items are optional, since the popups for failures have
 * neither.
 */
using Noxa.Animation;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Celebrates a purchase with what was bought, or regrets it. The last digit of the package's id says how large the scene is.
/// </summary>
public class StorePurchaseResultConfigurator : PopupConfigurator
{
    public const string Happy = "happyPurchase";

    private const int LargestScene = 5, CountSeconds = 1;

    public Puppet Armature = null!;
    public string ArmatureAnimationPrefix = Happy;
    public bool UseOnlyOneAnimation;
    public Text? Amount;
    public ItemController? Items;

    protected override bool CanConfigure => true;

    public static int GetFrameIdFromGoldId(GoldProductId id) => id.Id % 10;

    protected override void Configure(object? action)
    {
        if (action is not StorePurchaseResultAction result) return;
        int size = UseOnlyOneAnimation ? 2 : GetFrameIdFromGoldId(result.GoldProductId);
        string general = ArmatureAnimationPrefix == Happy ? "happy" : "sad";
        // An id of 43 gives size 3 and "happyPurchase3". An id that ends in 0, or in 6 to 9, falls
        // back to "happy", or to "sad" for any other prefix.
        Armature.Play(size is >= 1 and <= LargestScene ? ArmatureAnimationPrefix + size : general);
        if (GoldProducts.instance?.Get(result.GoldProductId) is not { } product) return;
        if (Amount.IsAlive()) CountUp(Amount, product.Amount);
        if (!Items.IsAlive()) return;
        Items.Show(product.AllItems.Any());
        Items.AddAll(product.AllItems, addAsFeatured: false);
    }

    private static void CountUp(Text amount, int gold)
    {
        var count = IntValue.Assign(amount.SceneObject).Setup(0, gold).InTime(CountSeconds);
        count.Stringifier = value => "+" + ScoreCounter.FormatScore(value);
        count.StartAnimation();
        // Calm motion skips the counting.
        if (PressMotion.IsCalm) count.FinishAnimation();
    }
}
