/*
 * Multiplies two faders into one level for the music: MakeRoom and a playing jingle set
 * countdowns, and Step runs these down and moves the faders accordingly.
 */
namespace Noxa.Engine;

/// <summary>How loud the music may be: it makes room for big effects, and falls silent for jingles.</summary>
internal sealed class MusicLevel
{
    private const float AccentLevel = .63f; // -4 dB
    private const float AccentSeconds = .5f;
    private const float JingleFade = .2f;
    private const float PauseAfterJingle = .5f;
    private const float Return = .6f;

    private Fader accent = new();
    private Fader jingle = new();
    private float accentLeft;
    private float silenceLeft;

    public float Level => accent.Level * jingle.Level;

    public void MakeRoom() => accentLeft = AccentSeconds;

    public void Step(float seconds, bool jinglePlays)
    {
        // The times are for the full way from 0 to 1, so the fall from 1 to .63 takes .037 seconds
        // and the return .22.
        accent.MoveTowards(accentLeft > 0 ? AccentLevel : 1, accentLeft > 0 ? .1f : Return, seconds);
        accentLeft -= seconds;
        silenceLeft = jinglePlays ? PauseAfterJingle : silenceLeft - seconds;
        jingle.MoveTowards(silenceLeft > 0 ? 0 : 1, silenceLeft > 0 ? JingleFade : Return, seconds);
    }
}
