namespace Noxa;

/// <summary>Marks what exists only to be tried out by developers.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class InEditorTestingAttribute : Attribute;
