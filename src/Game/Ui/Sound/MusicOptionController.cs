/*
 * Flips the music setting, if options exist, and tells the base class its present state.
 */
namespace Noxa;

public sealed class MusicOptionController : OptionController
{
    public void ToggleMusicEnabled()
    {
        if (Options.instance is { } options) options.MusicEnabled = !options.IsMusicEnabled;
    }

    protected override bool IsOn(Options options) => options.IsMusicEnabled;
}
