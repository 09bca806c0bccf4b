/*
 * Wraps a login type's text in a record, so types compare by text, not by instance.
 */
namespace Noxa.Backend;

public sealed record FacebookLoginType(string Type)
{
    public static readonly FacebookLoginType CLASSIC = new("classic");
    public static readonly FacebookLoginType LIMITED = new("limited");
    public static readonly FacebookLoginType NONE = new("none");
}
