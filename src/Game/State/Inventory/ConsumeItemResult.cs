/*
 * Tells the caller of PlayerInventory.ConsumeItem how its request ended.
 */
namespace Noxa;

public enum ConsumeItemResult
{
    Error = 0,
    NotEnoughItems = 1,
    Success = 2,
}

public delegate void ConsumeItemCallback(ConsumeItemResult result);
