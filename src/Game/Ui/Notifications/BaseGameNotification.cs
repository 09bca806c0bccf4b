namespace Noxa.InGameNotification;

public enum GameNotification
{
    Reward,
}

/// <summary>A message that slides down from the upper edge of the screen. It is used again each time.</summary>
public abstract class BaseGameNotification : Component
{
    public virtual RectTransform GetRootTransform() => (RectTransform)Transform;

    public virtual SceneObject GetRootObject() => SceneObject;

    /// <summary>It is on its way in.</summary>
    public abstract void Active();

    /// <summary>It is gone from sight.</summary>
    public abstract void Deactive();

    public virtual float GetHeight() => GetRootTransform().Size.Y;
}
