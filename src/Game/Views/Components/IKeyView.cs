namespace Noxa.Switcher.View;

/// <summary>
/// A view that is the key of its own kind and colour. It only says when it has been seen to turn; its locks are told once.
/// </summary>
public interface IKeyView : IDependencyKey
{
    bool IsNotified { get; set; }

    /// <summary>What it was made for: the rules blank a key's element before it is seen to turn.</summary>
    ElementKey GetPoolKey();

    bool IDependencyKey.WasNotified() => IsNotified;

    void IDependencyKey.Notify() => IsNotified = true;

    ElementColor IDependencyKey.GetKeyColor() => GetPoolKey().Color;

    ElementType IDependencyKey.GetKeyType() => GetPoolKey().Type;
}
