using System.Numerics;

namespace Noxa.Engine;

public sealed partial class Puppet
{
    /// <summary>On a canvas it is drawn in the canvas's order, by its <see cref="PuppetGraphic"/>.</summary>
    protected override void DrawPicture(DrawList list, in Look look)
    {
        if (Transform is not RectTransform) Draw(list, Transform.WorldMatrix, in look, FirstPieceAboveThings());
    }

    /// <summary>Draws the puppet as it stands now.</summary>
    /// <param name="list">Has its key set to the puppet's place in the order.</param>
    /// <param name="place">From the puppet's own space to that of the pass.</param>
    /// <param name="look">The colouring of the whole puppet.</param>
    public void Draw(DrawList list, in Matrix3x2 place, in Look look) => Draw(list, in place, in look, split: -1);

    private void Draw(DrawList list, in Matrix3x2 place, in Look look, int split)
    {
        if (Overlay.Length > 0 || Pose() is not { } posed) return;
        wasSeen = true;
        var toPass = FlipX || FlipY ? Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * place : place;
        var shown = posed.Data;
        for (int piece = 0; piece < shown.PieceCount; piece++)
        {
            if (piece == split) list.Key = KeyAt(SortingOrder + PuppetStandIn.RoomInOrder);
            int index = shown.PartOfPiece(piece);
            ref readonly var part = ref posed.Placed[index];
            if (!part.IsSeen) continue;
            var at = part.Place * toPass;
            var partLook = part.ToLook(in look);
            if (StandInOf(index) is { } standIn) DrawStandIn(list, standIn, piece, in at, in partLook);
            else if (part.Fill >= 1) list.Draw(shown.Piece(piece, tint), in at, in partLook);
            else DrawGauge(list, shown, piece, part.Fill, in at, in partLook);
        }
    }

    /// <summary>
    /// Everything drawn for the part is replaced at once; without an outline of its own, the other's outline lies close under it.
    /// </summary>
    private void DrawStandIn(DrawList list, PuppetStandIn standIn, int piece, in Matrix3x2 place, in Look look)
    {
        var shown = figure!.Data;
        if (!shown.IsFirstPiece(piece)) return;
        int part = shown.PartOfPiece(piece);
        bool isContour = shown.IsContour(piece);
        if (isContour || !shown.HasContour(part)) standIn.Draw(list, contours: true, shown.Parts[part].Joint, in place, in look, tint);
        if (!isContour) standIn.Draw(list, contours: false, shown.Parts[part].Joint, in place, in look, tint);
    }

    private void DrawGauge(DrawList list, PuppetData shown, int piece, float fill, in Matrix3x2 place, in Look look)
    {
        var sprite = shown.Piece(piece, tint);
        var full = sprite.Filled;
        var seen = shown.Parts[shown.PartOfPiece(piece)].Gauge == GaugeDirection.Right
            ? full with { Width = full.Width * fill }
            : full with { Height = full.Height * fill };
        list.DrawPart(sprite, seen, sprite.Area.Part(seen), in place, in look);
    }

    private int FirstPieceAboveThings()
    {
        foreach (var part in parts)
            if (part.StandIn?.Thing is not null) return Data!.Parts[part.Index].Order;
        return -1;
    }

    private PuppetStandIn? StandInOf(int part)
    {
        foreach (var known in parts)
            if (known.Index == part) return known.StandIn;
        return null;
    }
}
