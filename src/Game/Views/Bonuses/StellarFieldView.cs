/*
 * Shows a field and sets off up to four LineFires, one for each direction that the field has
 * switched on. A trigger that leaves the field on the board is noticed in OnUpdate by comparing
 * trigger counts; the final one burns from OnWillBeRemoved. Both end in Burn, which also sets the
 * time until which removal has to wait. Subclasses change their look in CustomActionOnTrigger, and
 * UpdateSlots brings arrows and sound in line with the field.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Fire that waits to run along rows and columns: an arrow for each way that it will take.</summary>
[ViewOf(ElementType.StellarField, ElementType.PermanentStellarField, ElementType.StrongStellarField)]
public class StellarFieldView : BonusView, IBoardSizeRequester
{
    private const float BurningSeconds = 0.88886666f;

    private static readonly Shower Twinkle = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 2.2f,
            Lifetime = new Between(0.5f, 0.9f),
            Radii = new Vector2(0.28f),
            Speed = new Between(0, 0.08f),
            Size = new Between(0.14f, 0.28f),
            Spin = new Between(-90, 90),
            Sizes = [0, 1, 0],
        },
        Pictures.Effects.Spark);

    public SceneObject Particles = null!;
    public LineFire TopEffect = null!;
    public LineFire BottomEffect = null!;
    public LineFire LeftEffect = null!;
    public LineFire RightEffect = null!;

    private bool isLeaving;
    private double burntOutAt;
    /// <summary>
    /// The count that has already been burnt for. OnInit takes it from the element, so earlier
    /// triggers don't fire again.
    /// </summary>
    private int triggerCount;
    private int boardWidth;
    private int boardHeight;

    protected StellarField? Field => BaseElement as StellarField;

    /// <summary>
    /// If the element is no StellarField both sides are null, the comparison is false, and it
    /// doesn't count as used up.
    /// </summary>
    private bool IsUsedUp => !IsInfinite && Field?.TriggerCount >= Field?.MaxTriggers;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        IsInfinite = key.Type == ElementType.PermanentStellarField;
        if (key.Type != ElementType.StellarField) SpawnClip = AudioClip.Named(Sounds.Stellar);
        Particles = new SceneObject("Particles");
        Twinkle.AddTo(Particles);
        RightEffect = LineFire.Make("Right", 0);
        TopEffect = LineFire.Make("Top", 90);
        LeftEffect = LineFire.Make("Left", 180);
        BottomEffect = LineFire.Make("Bottom", 270);
        SceneObject.Containing(Particles, RightEffect.SceneObject, TopEffect.SceneObject, LeftEffect.SceneObject, BottomEffect.SceneObject);
    }

    /// <summary>
    /// Has to be known before Burn, which counts the cells to the right and below from it.
    /// </summary>
    public void BoardSize(int width, int height) => (boardWidth, boardHeight) = (width, height);

    public override void Spawn()
    {
        // The twinkle waits until Spawning has finished and switches it on again.
        Particles.Active = false;
        base.Spawn();
    }

    public override bool ShouldShowDestroyParticles() => false;

    /// <summary>
    /// The time alone isn't enough: burntOutAt may be left from an earlier burn that the field
    /// survived.
    /// </summary>
    protected override bool IsElementReadyToRemove() => isLeaving && Time.Now >= burntOutAt;

    protected override void OnInit(Element element)
    {
        (triggerCount, isLeaving) = (Field?.TriggerCount ?? 0, false);
        BonusArmature.SceneObject.Active = Particles.Active = true;
        UpdateSlots();
        BonusArmature.Play("active");
        IsDoneSpawning = true;
    }

    protected override IEnumerator Spawning()
    {
        yield return BurstIntoBeing();
        BonusArmature.Play("active");
        IsDoneSpawning = Particles.Active = true;
    }

    /// <summary>Arrows show where it will burn.</summary>
    protected override void UpdateSlots()
    {
        if (Field is not { } field) return;
        // The cross sound needs a way along the row and one along the column: left and top give
        // FireCross, left and right only FireRow.
        ActivationClip = AudioClip.Named((field.Left || field.Right) && (field.Top || field.Bottom) ? Sounds.FireCross : Sounds.FireRow);
        Show("arrow-right", field.Right);
        Show("arrow-left", field.Left);
        Show("arrow-top", field.Top);
        Show("arrow-bottom", field.Bottom);

        void Show(string part, bool isShown)
        {
            if (BonusArmature.FindPart(part) is { } arrow) arrow.IsVisible = isShown ? null : false;
        }
    }

    /// <summary>The last time is told by its removal.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        // With MaxTriggers at 2, a count of 1 burns here, while 2 returns early and leaves the
        // fire to OnWillBeRemoved. Otherwise the last burn would be seen and heard twice.
        if (Field is not { } field || field.TriggerCount == triggerCount || IsUsedUp) return;
        // Stores the count itself and doesn't add one, so several triggers between two updates
        // make a single burn.
        triggerCount = field.TriggerCount;
        if (!IsInfinite) CustomActionOnTrigger();
        Burn();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        isLeaving = true;
        // Only the body and the twinkle go. The view stays active because the fires are its
        // children and still have to run.
        BonusArmature.SceneObject.Active = Particles.Active = false;
        Burn();
    }

    /// <summary>It has fired and stays.</summary>
    protected virtual void CustomActionOnTrigger()
    {
    }

    private void Burn()
    {
        if (Field is not { } field) return;
        PlayAudioClip(ActivationClip);
        burntOutAt = Time.Now + BurningSeconds;
        var (x, y) = (field.BoardPosition.x, field.BoardPosition.y);
        // Rows count from the top and columns from the left. On a board 9 high, y = 2 leaves 2
        // cells above and 9 - 1 - 2 = 6 below.
        if (field.Top) TopEffect.Burn(y);
        if (field.Bottom) BottomEffect.Burn(boardHeight - 1 - y);
        if (field.Left) LeftEffect.Burn(x);
        if (field.Right) RightEffect.Burn(boardWidth - 1 - x);
    }
}
