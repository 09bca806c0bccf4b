using System.Numerics;

namespace Noxa.Engine;

/// <summary>What a puppet shows instead of one of its parts: a part of another drawing, or a scene object that follows it.</summary>
internal sealed class PuppetStandIn
{
    /// <summary>How many orders lie between the pieces below an object and those above it.</summary>
    public const int RoomInOrder = 5;

    private readonly PuppetData? other;
    private readonly int part;
    private readonly (Renderer Renderer, int Order)[] drawn = [];

    public PuppetStandIn(PuppetData other, int part) => (this.other, this.part) = (other, part);

    public PuppetStandIn(SceneObject thing)
    {
        Thing = thing;
        var renderers = thing.GetComponentsInChildren<Renderer>(includeInactive: true);
        int lowest = renderers.Count > 0 ? renderers.Min(renderer => renderer.SortingOrder) : 0;
        drawn = [.. renderers.Select(renderer => (renderer, Math.Min(renderer.SortingOrder - lowest + 1, RoomInOrder - 1)))];
    }

    public SceneObject? Thing { get; }

    /// <summary>Sorts the object between the pieces of the puppet.</summary>
    public void Sort(Renderer puppet)
    {
        foreach (var (renderer, order) in drawn)
            (renderer.SortingLayer, renderer.SortingOrder) = (puppet.SortingLayer, puppet.SortingOrder + order);
    }

    /// <param name="list">Draws.</param>
    /// <param name="contours">Only the outlines, which lie under all else, or only the fills.</param>
    /// <param name="joint">Where the replaced part has its joint.</param>
    /// <param name="place">From the replaced part at rest to the pass.</param>
    /// <param name="look">The colouring of the replaced part.</param>
    /// <param name="tint">Index of the colour for tinted sprites.</param>
    public void Draw(DrawList list, bool contours, Vector2 joint, in Matrix3x2 place, in Look look, int tint)
    {
        if (other is null) return;
        var moved = Matrix3x2.CreateTranslation(joint - other.Parts[part].Joint) * place;
        for (int i = 0; i < other.PieceCount; i++)
            if (other.PartOfPiece(i) == part && other.IsContour(i) == contours) list.Draw(other.Piece(i, tint), in moved, in look);
    }
}
