/*
 * Swaps the sprite of the SpriteRenderer that Awake finds on the same object; without a living
 * renderer, Open and Close do nothing.
 */
namespace Noxa;

/// <summary>Opens and closes painted eyes.</summary>
public sealed class PillowEyeOpener : Component
{
    private SpriteRenderer? Eyes;

    public Sprite? EyesOpened;

    public Sprite? EyesClosed;

    public void Open() => Show(EyesOpened);

    public void Close() => Show(EyesClosed);

    protected override void Awake() => Eyes = GetComponent<SpriteRenderer>();

    private void Show(Sprite? sprite)
    {
        if (Eyes.IsAlive()) Eyes.Sprite = sprite;
    }
}
