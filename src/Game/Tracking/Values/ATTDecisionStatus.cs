/*
 * Wraps a decision's text in a record, so equal texts compare equal; the public constructor also
 * admits texts not named here.
 */
namespace Noxa.Backend;

public sealed record ATTDecisionStatus(string Status)
{
    public static readonly ATTDecisionStatus ALLOWED = new("allowed");
    public static readonly ATTDecisionStatus NOT_ALLOWED = new("notallowed");
    public static readonly ATTDecisionStatus UNKNOWN = new("unknown");
    public static readonly ATTDecisionStatus NOT_ALLOWED_RESTRICTED = new("notallowed-restricted");
}
