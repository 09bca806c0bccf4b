/*
 * Lets PlayerInventoryState report a product whose amount was set.
 */
namespace Noxa;

public interface IInventoryStateChangeListener
{
    void OnInventoryStateChanged(ProductId productId);
}
