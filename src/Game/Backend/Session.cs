/*
 * Holds one process-wide session reference, null until something assigns it.
 */
namespace Noxa;

public abstract partial class Session
{
    public static ISession? instance;
}
