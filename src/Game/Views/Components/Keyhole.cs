namespace Noxa.Switcher.View;

/// <summary>
/// What a lock knows of the keys that its element waits for. The rules decide that it opens; the keyhole only holds that back while a
/// key is still turning on screen. So a key that was taken away unturned, or turned before the lock came, keeps nobody waiting.
/// </summary>
public sealed class Keyhole
{
    private Dictionary<SceneObject, IDependencyKey> keys = [];
    private ElementType type = ElementType.None;
    private ElementColor color;

    /// <summary>One of its own keys has turned.</summary>
    public event System.Action? Turned;

    /// <summary>No key that the rules have turned is still to be seen turning.</summary>
    public bool IsClear
    {
        get
        {
            // One that is hidden shows nothing.
            foreach (var (shown, key) in keys)
                if (shown.Active && !key.WasNotified() && Fits(key) && IsTurnedInRules(key)) return false;
            return true;
        }
    }

    /// <param name="keysOnBoard">The board's living table.</param>
    public void Watch(Element locked, Dictionary<SceneObject, IDependencyKey> keysOnBoard)
    {
        keys = keysOnBoard;
        if (locked is Switcher.IDependencyLocker locker) (type, color) = (locker.GetDependencyKeyType(), locker.GetDependencyKeyColor());
    }

    public void Hear(IDependencyKey key)
    {
        if (Fits(key)) Turned?.Invoke();
    }

    private static bool IsTurnedInRules(IDependencyKey key) =>
        key is ElementView { BaseElement: Switcher.IDependencyKey element } && element.IsUnlocked();

    private bool Fits(IDependencyKey key) => key.GetKeyType() == type && key.GetKeyColor() == color;
}
