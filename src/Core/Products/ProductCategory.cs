/*
 * Product's JSON holds these numbers, so renumbering changes what old data means.
 */
namespace Noxa;

public enum ProductCategory
{
    WorldBooster = 0,
    GameBooster = 1,
    OneTimeGameItem = 2,
    UnlockItem = 5,
    LifeItem = 10,
    ImmortalityItem = 11,
    Gift = 20,
}
