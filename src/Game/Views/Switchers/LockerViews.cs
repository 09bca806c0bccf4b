using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Opens when the rules have freed it and its keys have been seen to turn.</summary>
public abstract class LockerView : HitCoverView, ILockView
{
    public Keyhole Keyhole { get; } = new();

    protected override Holding Holds => new() { Hides = true, Size = 0.5f, UntilRevealed = true };

    protected override int Hits => BaseElement.CanBeRemoved() && (IsOpen || Keyhole.IsClear) ? 1 : 0;

    protected override bool HasMoreToShow => BaseElement.CanBeRemoved() && !IsOpen;

    protected bool IsOpen { get; private set; }

    protected override void Open()
    {
        IsOpen = true;
        base.Open();
    }
}

[ViewOf(ElementType.MagicKeyLocker)]
public sealed class MagicKeyLockerView : LockerView;

[ViewOf(ElementType.FrozenStarLocker)]
public sealed class FrozenStarLockerView : LockerView;

/// <summary>A door that is in turn what its keys wait for.</summary>
[ViewOf(ElementType.FuturisticDoor, ElementType.Tent)]
public sealed class MutualKeyLockerBaseView : LockerView, IKeyView
{
    public bool IsNotified { get; set; }

    public bool IsUnlocked() => IsOpen;

    protected override void Open()
    {
        PlayAudioClip(AudioClip.Named(Sounds.DoorSlides));
        if (Body!.FindPart("on") is not null) Parts.Switch(isOn: true);
        base.Open();
    }
}
