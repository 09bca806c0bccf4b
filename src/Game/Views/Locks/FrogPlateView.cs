using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>A plate with a heap of candies, or one of them that the frog has picked. Its seed lays them out the same in both.</summary>
[ViewOf(ElementType.FrogPlate)]
public sealed class FrogPlateView : AnimatedElementView
{
    private const float Spread = 0.27f, CandyWidth = 0.5f;

    /// <summary>Turned by it from one to the next, things lie evenly on a round ground, however many they are.</summary>
    private const float GoldenAngle = 137.5f;

    private static readonly string[] Wrappers = ["pink", "blue", "orange", "purple"];

    private SceneObject? heap;

    /// <summary>The candy that was picked last.</summary>
    private ElementView? ClonedPlate { get; set; }

    private FrogPlate Plate => (FrogPlate)BaseElement;

    protected override Flights Flights => new() { LeavesAtOnce = true };

    /// <summary>The plate is cleared away only when its last candy is gone.</summary>
    protected override bool IsElementReadyToRemove() =>
        !ClonedPlate.IsAlive() || !ClonedPlate.IsCurrentlyCollected || ClonedPlate.IsLeaving;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Parts.ShowThings(0);
        LayOut();
    }

    protected override void OnCloned(ElementView clone)
    {
        ClonedPlate = clone;
        LayOut();
        (clone as FrogPlateView)?.LayOut();
        clone.MadeVisible();
    }

    private void LayOut()
    {
        heap?.Destroy();
        int left = (int)Plate.TriggerCount.Left();
        heap = new SceneObject("Candies");
        int firstTurn = new Random(Plate.Seed).Next(360);
        float width = CandyWidth * MathF.Min(1, 2 / MathF.Sqrt(left));
        for (int i = 0; i < left; i++)
        {
            float turn = firstTurn + i * GoldenAngle;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
            var place = new Vector3(new Vector2(cos, sin) * Spread * MathF.Sqrt((i + 0.5f) / left), -0.01f * i);
            if (Plate.IsOnPlate || i == Plate.WhichCandy)
                heap.Containing(MakeCandy(Wrappers[i % Wrappers.Length], place, turn + 90, width));
        }
        Body!.FindPart("holder")!.Show(heap);
        Body.FindPart("plate")!.IsVisible = Plate.IsOnPlate;
        Badge.Write(Plate.IsOnPlate && Plate.TriggerCount.Needed > 1 ? left : 0);
    }

    private static SceneObject MakeCandy(string wrapper, Vector3 place, float turn, float width)
    {
        var sprite = Art.Find($"{Pictures.Board.Candy}#{wrapper}");
        var candy = new SceneObject("Candy").Add<SpriteRenderer>(it => it.Sprite = sprite);
        var transform = candy.Transform;
        (transform.LocalPosition, transform.LocalRotation) = (place, turn);
        transform.LocalScale = new Vector3(new Vector2(width / sprite.Size.X), 1);
        return candy.SceneObject;
    }
}
