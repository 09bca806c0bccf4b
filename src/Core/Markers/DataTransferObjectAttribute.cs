namespace Noxa;

/// <summary>Marks plain data that is read from or written to a server.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class DataTransferObjectAttribute : Attribute;
