namespace Noxa.Engine;

/// <summary>
/// A child in a builder's list: a component stands for its object, and null for nothing, so that a child may depend on a condition.
/// </summary>
public readonly struct Node
{
    private Node(SceneObject? made) => Object = made;

    public SceneObject? Object { get; }

    public static implicit operator Node(SceneObject? made) => new(made);

    public static implicit operator Node(Component? part) => new(part?.SceneObject);
}
