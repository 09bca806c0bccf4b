using Noxa.Switcher;

namespace Noxa;

/// <summary>Hangs beside the board and shows which nightmare comes next.</summary>
public sealed class NightmareBall : Component
{
    /// <summary>Nightmares fly from here.</summary>
    public Transform BallPosition = null!;

    public SpawnedElement[] PossibleSpawns = [];
    public AudioClip? GenerationSound;

    public void SetSpawn(ElementType next)
    {
        foreach (var (type, picture) in PossibleSpawns)
            if (picture.IsAlive()) picture.Active = type == next;
    }

    public void PlayGenerationSound()
    {
        if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(GenerationSound, false);
    }

    protected override void Awake() => SetSpawn(ElementType.None);

    /// <param name="SceneObject">Pictures the kind inside the ball.</param>
    public readonly record struct SpawnedElement(ElementType Type, SceneObject SceneObject);
}
