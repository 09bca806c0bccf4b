using System.Collections;
using System.Numerics;

namespace Noxa.Animation;

/// <summary>Shows what enters the board during play in a row at its top.</summary>
public sealed class CustomSpawnAnimatorController(Transform root, Vector3 boardCenter) : ICustomSpawnAnimator
{
    private readonly List<ICustomSpawnElement> SpawnElements = [];

    public event CustomSpawnFinished? OnAnimationFinish;

    public void Add(ICustomSpawnElement element) => SpawnElements.Add(element);

    public bool IsSpawning() => SpawnElements.Count > 0;

    public IEnumerator Animate(AudioClip? spawnStartClip, AudioClip? spawnEndClip)
    {
        foreach (var element in SpawnElements.ToArray())
        {
            element.Initialize(root);
            element.SetPosition(boardCenter);
            SpawnElements.Remove(element);
            OnAnimationFinish?.Invoke(element);
        }
        yield break;
    }
}
