namespace Noxa.Switcher.View;

public interface IDependencyKey
{
    bool WasNotified();

    /// <summary>Its locks are told now.</summary>
    void Notify();

    bool IsUnlocked();

    ElementColor GetKeyColor();

    ElementType GetKeyType();
}

public interface IDependencyLocker
{
    /// <summary>Called for every key; a lock ignores those of others.</summary>
    void KeyCollected(IDependencyKey key);
}

public interface ITargetLock
{
    void LockTarget(ElementView? target, int totalTargets, bool overrideLock);
}
