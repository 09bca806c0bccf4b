/*
 * Draws a laser's two parallel beams and takes them back on release. Furnish makes the lines,
 * OnInit turns the body, Start works out reach from the chain length, and Update places the far
 * ends anew from the current Transform. ShowRelease flickers the beams, draws them in and then
 * plays the destroy motion.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Shines two beams along the edges of its row, around the pieces. Switched off, it draws them back.</summary>
[ViewOf(ElementType.Laser)]
public sealed class LaserView : ReleasedView
{
    private const float BeamWidth = 0.16f, BeamsApart = 0.22f, HousingRadius = 0.3f;
    private const float SecondsToFail = 0.8f, CellsPerSecond = 16;

    private readonly StretchedLine[] beams = new StretchedLine[2];
    private Vector2 reach;

    protected override Cue ReleasedBy => Cue.Collection;

    private Laser Laser => (Laser)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        string colour = ElementLook.NameOf(key.Color > ElementColor.None ? key.Color : ElementColor.Blue);
        for (int i = 0; i < beams.Length; i++) beams[i] = StretchedLine.AddTo(this, BeamWidth, $"{Pictures.Board.Beam}#{colour}");
    }

    protected override IEnumerator ShowRelease()
    {
        PlayAnimation("active", duration: SecondsToFail);
        for (float elapsed = 0; elapsed < SecondsToFail; elapsed += ScaledDeltaTime())
        {
            // The cosine runs between -1 and 1, so the opacity swings between 0.3 and 1.
            foreach (var beam in beams) beam.Color = Color.White.WithAlpha(0.65f + 0.35f * MathF.Cos(40 * elapsed));
            yield return null;
        }
        float seconds = (Laser.GetChainLength() + 1.5f) / CellsPerSecond;
        // Not awaited, so that both beams draw in together; they share one duration, so waiting
        // for the second covers both.
        StartRoutine(beams[0].Reach(0, seconds));
        yield return beams[1].Reach(0, seconds);
        yield return Wait.Seconds(PlayAnimation("destroy"));
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Traveller.Face(Laser.LaserDirection);
    }

    /// <summary>By now the board has laid its beam.</summary>
    protected override void Start()
    {
        if (BaseElement is null || Laser.GetChainLength() == 0) return;
        var way = Laser.LaserDirection.ToWay();
        // One cell more than the chain, less a housing radius at each end: along a row, a chain
        // length of 3 gives four cell widths minus 0.6.
        reach = way * new Vector2(BoardSpace.CellWidth, BoardSpace.CellHeight) * (Laser.GetChainLength() + 1) - 2 * HousingRadius * way;
        for (int i = 0; i < beams.Length; i++)
        {
            var aside = new Vector2(way.Y, way.X) * (i == 0 ? BeamsApart : -BeamsApart);
            (beams[i].From, beams[i].Share) = (way * HousingRadius + aside, 1);
        }
        Update();
    }

    protected override void Update()
    {
        // Reach stays zero when Start finds no element or no chain; the far ends are then left
        // alone.
        if (reach == default) return;
        foreach (var beam in beams) beam.To = Transform.TransformPoint(new Vector3(beam.From + reach, 0));
    }
}
