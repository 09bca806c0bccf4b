/*
 * Shows a food truck, and a coffee stand that differs only in its Counter offset, facing the way
 * their element's Direction says. UpdateRotation turns the body and the arrow together and records
 * the result in currentDirection, which OnUpdate compares with the element to start a turn.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Drives by swaps, and turns round at the end of its road. An arrow shows where it will go.</summary>
[ViewOf(ElementType.Foodtruck)]
public class FoodtruckView : RoamingGeneratorView
{
    private static readonly Gait Driving = new() { TakesSwaps = true };

    private Direction currentDirection;

    protected virtual Vector3 Counter => new(0, 0.6f, 0);

    protected override Gait Gait => Driving;

    private Direction Direction => ((Foodtruck)BaseElement).Direction;

    protected override Spawner MakeSpawner() => new(this) { Sign = new(this) { Motion = "active" }, Offsets = [Counter], Closing = "idle" };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        UpdateRotation();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // A turn waits until nothing else is playing. It is not lost meanwhile, because
        // currentDirection keeps its old value until UpdateRotation runs.
        if (currentDirection != Direction && !Body!.IsPlaying && !Spawner.IsBusy && !IsAnimating)
        {
            Steps["change"] = new MotionStep { Share = 0.5f, Gate = UpdateRotation };
            Enqueue("change");
        }
        base.OnUpdate(isOnBoard);
    }

    private void UpdateRotation()
    {
        currentDirection = Direction;
        Traveller.Face(Direction);
        Badge.Point(Direction);
    }
}

[ViewOf(ElementType.CoffeeStand)]
public sealed class CoffeeStandView : FoodtruckView
{
    protected override Vector3 Counter => new(0, 0.15f, 0);
}
