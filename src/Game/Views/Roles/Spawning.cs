using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A generator that leaves all answers to its <see cref="Spawner"/>, whatever its base class.</summary>
public interface ISpawning : IGeneratorWithSpawnOffset
{
    Spawner Spawner { get; }

    void IGenerator.AwaitingGenerating() => Spawner.Request();

    bool IGenerator.IsReadyToGenerate() => Spawner.IsReleasing;

    void IGenerator.FinishedGenerating() => Spawner.Finish();

    Vector3 IGeneratorWithSpawnOffset.GetGeneratorSpawnOffset() => Spawner.NextOffset();
}
