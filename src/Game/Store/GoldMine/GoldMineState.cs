/*
 * Names the mine's stages; they are stored by name, so renaming one loses it in stored documents.
 */
namespace Noxa.GoldMineFeature;

public enum GoldMineState
{
    NotAvailable = 0,
    Covered = 1,
    Uncovered = 2,
    Producing = 3,
}
