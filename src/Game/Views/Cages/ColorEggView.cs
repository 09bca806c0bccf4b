/*
 * Draws an egg as a cover that takes one hit: Hits goes from 0 to 1 once the rules have broken it,
 * and from then on the egg counts as transparent. The piece put inside gives the body its colour.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Gold cracks it; then the piece in it looks out, until a cash-in of its colour collects the egg.</summary>
[ViewOf(ElementType.ColorEgg)]
public sealed class ColorEggView : HitCoverView, ICageCollectionDelayByGoldTiles
{
    private double leavesAt;

    protected override Holding Holds => new() { Hides = true };

    protected override int Hits => Egg.IsBroken ? 1 : 0;

    protected override bool HasMoreToShow => base.HasMoreToShow || Time.Now < leavesAt;

    private ColorEgg Egg => (ColorEgg)BaseElement;

    public override bool IsTransparent() => Egg.IsBroken;

    /// <summary>
    /// Moves the end of HasMoreToShow to this many seconds from now; a second call replaces the
    /// first.
    /// </summary>
    public void Await(float time) => leavesAt = Time.Now + time;

    public override void ShowColorOf(ElementView content) => Body!.Colour = ElementLook.NameOf(content.GetPoolKey().Color);

    protected override void OnSetElementInCage(ElementView elementView) => ShowColorOf(elementView);

    protected override void Open()
    {
        Parts.Switch(isOn: true);
        PlayAudioClip(AudioClip.Named(Sounds.Hatch));
        base.Open();
    }
}
