namespace Noxa.Engine;

/// <summary>Marks a public field or property that a copy of its object starts afresh.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;
