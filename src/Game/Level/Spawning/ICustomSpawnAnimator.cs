using System.Numerics;

namespace Noxa.Animation;

public delegate void CustomSpawnFinished(ICustomSpawnElement element);

/// <summary>Something that is shown in a row above the board before it goes to its cell.</summary>
public interface ICustomSpawnElement
{
    void Initialize(Transform root);

    void SetPosition(Vector3 position);

    bool IsAnimating();

    void Animation();
}

public interface ICustomSpawnAnimator
{
    event CustomSpawnFinished? OnAnimationFinish;

    void Add(ICustomSpawnElement element);

    bool IsSpawning();
}
