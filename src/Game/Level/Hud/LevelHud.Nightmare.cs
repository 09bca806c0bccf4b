/*
 * Adds a crystal ball with its three possible spawns to a scene that is already built.
 * AddNightmareBall finds the screen and the board's elements by their paths, so both must exist
 * under these names before the call.
 */
using Noxa.Assets;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public static partial class LevelHud
{
    private const float BallSize = 120;

    /// <summary>Stands on the drawer, clear of the board's last cell.</summary>
    public static void AddNightmareBall(SceneObject scene)
    {
        NightmareBall.SpawnedElement[] spawns =
        [
            Inside(ElementType.Pumpkin, Pictures.Elements.Pumpkin),
            Inside(ElementType.Spider, Pictures.Elements.Spider),
            Inside(ElementType.NightmareGhost, Pictures.Elements.NightmareGhost),
        ];
        // Each spawn is both a child of the ball and an entry in PossibleSpawns; Inside draws it
        // at 120 * 0.55 = 66.
        var ball = Picture(Pictures.Interface.NightmareBall, BallSize).Named("CrystalBall")
            .Containing([.. spawns.Select(spawn => (Node)spawn.SceneObject)]);
        var look = new NightmareBall
        { BallPosition = ball.Transform, PossibleSpawns = spawns, GenerationSound = AudioClip.Named(Sounds.NightmarePiece) };
        scene.Find("Screen")!.Transform.Containing(AbovePieces("Nightmares", ball.At(644, 1044).With(look)));
        scene.Find("BoardPlace/Board/Elements")!.GetComponent<GameBoardElements>()!.NightmareBalls = [look];
    }

    private static NightmareBall.SpawnedElement Inside(ElementType type, string picture) =>
        new(type, Figure(picture, BallSize * 0.55f).At(Corner.Middle, 0, -6).SceneObject);
}
