using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Hands out new elements: they wait until it is ready.</summary>
public interface IGenerator
{
    bool IsReadyToGenerate();

    /// <summary>The new element sets off.</summary>
    void FinishedGenerating();

    /// <summary>An element waits for it.</summary>
    void AwaitingGenerating();
}

public interface IGeneratorWithSpawnOffset : IGenerator
{
    Vector3 GetGeneratorSpawnOffset();
}

/// <summary>The flight begins, and for an element that stays in the cell also ends, at the offset.</summary>
public interface IGeneratorWithSpawnOffsetForcingMoveDataUpdata : IGeneratorWithSpawnOffset;

/// <summary>Comes before the board's edge while it generates.</summary>
public interface IGeneratorWithZPositionSetter : IGenerator
{
    bool ShouldSetZPositionDuringSpawnAnimation();
}

/// <summary>Sends out a line of elements one after another.</summary>
public interface ILineGeneratorWithDelay : IGenerator
{
    float GetSpawnDelay();
}

/// <summary>Lays floor tiles.</summary>
public interface ITileGenerator : IGenerator
{
    /// <param name="point">Where the tile will lie, in the board's own space.</param>
    void Generated(Vector3 point);
}
