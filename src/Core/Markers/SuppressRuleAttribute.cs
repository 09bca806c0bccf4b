namespace Noxa;

/// <summary>Exempts a class from one of the project's checks.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class SuppressRuleAttribute(string ruleName) : Attribute
{
    public readonly string RuleName = ruleName;
}
