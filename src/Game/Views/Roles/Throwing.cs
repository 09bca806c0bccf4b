using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Lays floor tiles by the thrower of its spawner, whose pictures fly before the board's edge.</summary>
public interface IThrowing : ISpawning, ITileGenerator, IGeneratorWithZPositionSetter
{
    void ITileGenerator.Generated(Vector3 point) => Spawner.Thrower!.Aim(point);

    bool IGeneratorWithZPositionSetter.ShouldSetZPositionDuringSpawnAnimation() => true;
}
