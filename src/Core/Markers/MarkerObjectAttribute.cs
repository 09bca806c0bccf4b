namespace Noxa;

/// <summary>Marks a component without behaviour that only tags its object.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class MarkerObjectAttribute : Attribute;
