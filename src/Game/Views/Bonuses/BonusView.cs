using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A bonus on the board: it appears with a show, waits over its piece, and fires.</summary>
public class BonusView : ElementView
{
    public AudioClip? SpawnClip;
    public AudioClip? ActivationClip;

    /// <summary>Never wears out.</summary>
    public bool IsInfinite;

    public Puppet BonusArmature = null!;

    /// <summary>Shows how it comes into being.</summary>
    public Puppet BonusSpawnArmature = null!;

    /// <summary>The colour of the piece is seen around it.</summary>
    private const float Size = 0.86f;

    /// <summary>Small enough for the edge of a swim ring, and below, where no duck or arrow is.</summary>
    private const float SizeAside = 0.6f;

    private static readonly Vector3 Aside = new(0, -0.22f, 0);

    /// <summary>The picture that stands aside, and how it rests. A double star has another one once it has burnt.</summary>
    private (Transform? Picture, Vector3 Place, Vector3 Scale) aside;

    [NotCopied]
    public bool IsDoneSpawning { get; protected set; }

    protected BonusElement? Bonus => BaseElement as BonusElement;

    public override void Furnish(ElementKey key)
    {
        BonusArmature = ElementLook.AddBody(this, key);
        BonusArmature.Transform.LocalScale *= new Vector3(Size, Size, 1);
        BonusSpawnArmature = ElementLook.AddOverlay(BonusArmature, "birth");
        SpawnClip = AudioClip.Named(Sounds.BonusMade);
    }

    public virtual void Spawn()
    {
        StartRoutine(Spawning());
        UpdateSlots();
    }

    public virtual bool IsReadyToActivate() => true;

    public virtual void Activate()
    {
    }

    public virtual void Hide()
    {
    }

    /// <summary>Makes room for a piece that is smaller than itself. Who fires is seen in full.</summary>
    public void StandAside(bool isInWay)
    {
        var picture = isInWay && Bonus?.WasActivated != true ? BonusArmature.Transform : null;
        if (ReferenceEquals(picture, aside.Picture)) return;
        if (aside.Picture is { } former)
        {
            (former.LocalPosition, former.LocalScale) = (aside.Place, aside.Scale);
            RestoreOriginalSortingLayer();
        }
        aside = default;
        if (picture is null) return;
        aside = (picture, picture.LocalPosition, picture.LocalScale);
        picture.LocalScale *= new Vector3(SizeAside, SizeAside, 1);
        picture.LocalPosition += Aside;
        MadeVisible();
    }

    public override void SetZ(float z) => Transform.LocalPosition = Transform.LocalPosition with { Z = z };

    protected virtual IEnumerator Spawning()
    {
        yield return null;
        IsDoneSpawning = true;
    }

    protected virtual void UpdateSlots()
    {
    }

    /// <summary>Stars fly, and out of them comes the bonus.</summary>
    protected IEnumerator BurstIntoBeing()
    {
        IsDoneSpawning = false;
        PlayAudioClip(SpawnClip);
        Showers.Stars.Burst(Transform, default);
        var state = BonusSpawnArmature.Play("active");
        state.TimeScale = ViewAnimationScales.StellarFieldScale;
        while (state.IsPlaying) yield return null;
    }
}
