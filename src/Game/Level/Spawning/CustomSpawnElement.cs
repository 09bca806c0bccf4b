using System.Numerics;

namespace Noxa.Animation;

/// <summary>An element of the row that is there at once and stays where it is.</summary>
public class CustomSpawnElement : ICustomSpawnElement
{
    protected Transform RootTransform { get; private set; } = null!;

    public virtual void Initialize(Transform root) => RootTransform = root;

    public virtual void SetPosition(Vector3 position)
    {
    }

    public virtual bool IsAnimating() => false;

    public virtual void Animation()
    {
    }
}
