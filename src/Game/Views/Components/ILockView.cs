namespace Noxa.Switcher.View;

/// <summary>A view that opens only when its keys have been seen to turn.</summary>
public interface ILockView : IDependencyLocker
{
    Keyhole Keyhole { get; }

    void IDependencyLocker.KeyCollected(IDependencyKey key) => Keyhole.Hear(key);
}
