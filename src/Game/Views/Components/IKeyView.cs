namespace Noxa.Switcher.View;

/// <summary>A view that is the key of its own kind and colour. It only says when it has been seen to turn; its locks are told once.</summary>
public interface IKeyView : IDependencyKey
{
    Element BaseElement { get; }

    bool IsNotified { get; set; }

    bool IDependencyKey.WasNotified() => IsNotified;

    void IDependencyKey.Notify() => IsNotified = true;

    ElementColor IDependencyKey.GetKeyColor() => BaseElement.Color;

    ElementType IDependencyKey.GetKeyType() => BaseElement.Type;
}
