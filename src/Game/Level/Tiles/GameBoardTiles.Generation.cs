using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Tiles that generators lay.</summary>
public sealed partial class GameBoardTiles
{
    private readonly HashSet<MoveData> elementsToGenerate = [];

    public bool HasSomethingToGenerate => elementsToGenerate.Count > 0;

    public void OnTileGenerated(Position from, Position to, Vector3 fromPoint, Vector3 toPoint, Element generator, Element generated, ElementView? generatorView) =>
        OnTileSpawn(generated, to, onInit: false);

    private void StartTileGeneration()
    {
    }
}
