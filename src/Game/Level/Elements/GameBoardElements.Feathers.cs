/*
 * Plays a pooled feather effect where a piece is, in the colour of its move. Each effect stays in
 * pillowFeathers while it plays; FinishFalls calls ReturnFinishedFeathers, which gives the
 * finished ones back to the pool.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>A destroyed piece leaves feathers in its colour; one that something lands on goes under it without any.</summary>
public sealed partial class GameBoardElements
{
    private const float BeforeThePiece = 3;

    private static readonly ElementKey Feathers = new(ElementType.PillowFeather, ElementColor.None);

    private readonly List<PillowFeatherView> pillowFeathers = [];

    private void BurstFeathers(MoveData move)
    {
        if (move.Color == ElementColor.None || ElementsPool.Get(Feathers) is not PillowFeatherView feathers) return;
        feathers.Transform.SetParent(RootTransform, keepWorldPlace: false);
        var place = move.MovingObject!.Transform.Position;
        // World depth, moved towards the viewer: a piece at Z 5 gets its feathers at 2.
        feathers.Transform.Position = place with { Z = place.Z - BeforeThePiece };
        feathers.Play(move.Color);
        pillowFeathers.Add(feathers);
    }

    private void ReturnFinishedFeathers()
    {
        // Backwards, because RemoveAt shifts the entries behind it.
        for (int i = pillowFeathers.Count - 1; i >= 0; i--)
        {
            if (!pillowFeathers[i].IsDonePlaying) continue;
            ElementsPool.Retrive(Feathers, pillowFeathers[i]);
            pillowFeathers.RemoveAt(i);
        }
    }
}
