using System.Collections;
using System.Numerics;

namespace Noxa.Animation;

/// <summary>Shows what enters the board during play side by side at its top, before each goes to its cell.</summary>
/// <param name="root">Parent of what is shown.</param>
/// <param name="boardCenter">The middle of the row, in the root's space.</param>
public sealed class CustomSpawnAnimatorController(Transform root, Vector3 boardCenter) : ICustomSpawnAnimator
{
    private const float BeforeRow = 0.2f;
    private const float BetweenElements = 0.05f;
    private const float Spacing = 0.9f;
    private const float Depth = -20;

    private readonly List<ICustomSpawnElement> SpawnElements = [];

    public event CustomSpawnFinished? OnAnimationFinish;

    public void Add(ICustomSpawnElement element) => SpawnElements.Add(element);

    public bool IsSpawning() => SpawnElements.Count > 0;

    /// <summary>Whoever comes while a row is shown gets a row of its own after it.</summary>
    public IEnumerator Animate(AudioClip? spawnStartClip, AudioClip? spawnEndClip)
    {
        yield return Wait.Seconds(BeforeRow);
        while (SpawnElements.Count > 0)
        {
            ICustomSpawnElement[] row = [.. SpawnElements];
            Play(spawnStartClip);
            float left = boardCenter.X - (row.Length - 1) * Spacing / 2;
            for (int i = 0; i < row.Length; i++)
            {
                row[i].Initialize(root);
                row[i].SetPosition(new Vector3(left + i * Spacing, boardCenter.Y, Depth));
                yield return Wait.Seconds(BetweenElements);
            }
            foreach (var element in row)
                while (element.IsAnimating()) yield return null;
            foreach (var element in row) element.Animation();
            yield return null;
            while (!FinishSome(row, spawnEndClip)) yield return null;
        }
    }

    private static void Play(AudioClip? clip)
    {
        if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(clip, false);
    }

    /// <returns>Whether the whole row is done.</returns>
    private bool FinishSome(ICustomSpawnElement[] row, AudioClip? spawnEndClip)
    {
        bool areAllDone = true;
        for (int i = row.Length - 1; i >= 0; i--)
        {
            var element = row[i];
            if (!SpawnElements.Contains(element)) continue;
            if (element.IsAnimating())
            {
                areAllDone = false;
                continue;
            }
            SpawnElements.Remove(element);
            Play(spawnEndClip);
            OnAnimationFinish?.Invoke(element);
        }
        return areAllDone;
    }
}
