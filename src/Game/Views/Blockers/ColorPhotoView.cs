namespace Noxa.Switcher.View;

/// <summary>A photo of a piece, which completes matches of that colour.</summary>
[ViewOf(ElementType.ColorPhoto)]
public sealed class ColorPhotoView : AnimatedElementView
{
    private HeldPicture mascot = null!;

    protected override Flights Flights => Flights.Thrown;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        mascot = new HeldPicture(Body!);
        mascot.Show(new ElementKey(ElementType.Pillow, key.Color));
    }
}
