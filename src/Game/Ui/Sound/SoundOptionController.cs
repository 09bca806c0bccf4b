/*
 * Flips the sound setting, if options exist, and tells the base class its present state.
 */
namespace Noxa;

public sealed class SoundOptionController : OptionController
{
    public void ToggleSoundEnabled()
    {
        if (Options.instance is { } options) options.SoundEnabled = !options.IsSoundEnabled;
    }

    protected override bool IsOn(Options options) => options.IsSoundEnabled;
}
