/*
 * Wraps an action's text in a record, so equal texts compare equal.
 */
namespace Noxa.Backend;

public sealed record CMPAction(string Action)
{
    public static readonly CMPAction TRIGGER = new("trigger");
    public static readonly CMPAction CLOSE = new("close");
}
