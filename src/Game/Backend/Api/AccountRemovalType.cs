/*
 * Names two kinds of account removal, each with a fixed number.
 */
namespace Noxa.Backend;

public enum AccountRemovalType
{
    Apple = 0,
    Devices = 1,
}
