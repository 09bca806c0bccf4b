using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Feathers that have reached their piece: they turn over it, and scatter when they lay their gold.</summary>
[ViewOf(ElementType.ColorFeathersActivated)]
public sealed class ColorFeathersActivatedView : ElementView
{
    private const float DegreesPerSecond = 72;
    private const float Size = 0.8f;

    public Puppet Bones = null!;

    private bool isLooping;

    [NotCopied]
    public float CurrentAngle { get; private set; }

    public override void Furnish(ElementKey key)
    {
        Bones = ElementLook.AddPicture(this, key);
        Bones.Transform.LocalScale *= new System.Numerics.Vector3(Size, Size, 1);
        // Above the piece that waits to be taken.
        Bones.SceneObject.GetComponent<ZOrdering>()!.SortingLayer = Layers.Counters;
    }

    /// <summary>They fire.</summary>
    public void Spawn()
    {
        isLooping = false;
        Bones.Play("spawn").TimeScale = ViewAnimationScales.ColorFeathersScale;
        PlayAudioClip(AudioClip.Named(Sounds.GoldTileLaid));
        Showers.Feathers.Burst(Transform, default);
    }

    /// <summary>The piece under them is free: they go on turning until they fire.</summary>
    public void Loop()
    {
        isLooping = true;
        Bones.Play("loop", 1);
    }

    public override bool ShouldShowDestroyParticles() => false;

    protected override void OnInit(Element element)
    {
        (isLooping, CurrentAngle) = (false, 0);
        Transform.LocalRotation = 0;
        Bones.Play("anim", 1);
        PlayAudioClip(AudioClip.Named(Sounds.FeatherLands));
    }

    protected override void Update()
    {
        if (!isLooping) return;
        CurrentAngle -= DegreesPerSecond * Time.DeltaTime;
        Transform.LocalRotation = CurrentAngle;
    }
}
