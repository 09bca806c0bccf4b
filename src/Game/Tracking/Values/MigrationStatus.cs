/*
 * Wraps a migration state, start, no or done, in a record compared by its string.
 */
namespace Noxa.Backend;

public sealed record MigrationStatus(string Status)
{
    public static readonly MigrationStatus START = new("start");
    public static readonly MigrationStatus NO = new("no");
    public static readonly MigrationStatus DONE = new("done");
}
