namespace Noxa;

/// <summary>Marks a class that has to work without the engine.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class NoEngineDependencyAttribute : Attribute;
