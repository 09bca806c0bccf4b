/*
 * Platform derives names for the server and tracking from these members.
 */
namespace Noxa;

public enum PlatformKind
{
    Standalone,
    Android,
    IOS,
    Web,
}
