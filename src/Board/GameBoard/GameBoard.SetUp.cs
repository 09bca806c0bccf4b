/*
 * Declares the entry points that take a level preset and a booster.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void InitWithPreset(Preset preset, bool editor) => throw new NotImplementedException();

    public void ApplyModifiers(PresetBooster booster) => throw new NotImplementedException();
}
