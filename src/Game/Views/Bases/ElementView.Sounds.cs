namespace Noxa.Switcher.View;

/// <summary>What is heard of a view. Moving, landing and leaving are spoken for it; it tells of all other moments itself.</summary>
public partial class ElementView
{
    private AudioClip? loopedClip;

    /// <summary>A copy in a tip: whoever reads on hears the same scene again and again.</summary>
    public bool IsMute { get; set; }

    public void PlayAudioClip(AudioClip? clip, bool loop = false)
    {
        if (!IsMute && SoundController.instance.IsAlive()) SoundController.instance.PlaySound(clip, loop);
    }

    public void StopAudioClip(AudioClip? clip)
    {
        if (SoundController.instance.IsAlive()) SoundController.instance.StopSound(clip);
    }

    /// <summary>Sounds until the next call, or until the view is hidden or gone.</summary>
    /// <param name="clip">Null for silence.</param>
    public void LoopAudioClip(AudioClip? clip)
    {
        if (clip == loopedClip) return;
        StopAudioClip(loopedClip);
        PlayAudioClip(loopedClip = clip, loop: true);
    }

    /// <summary>Says what its kind says at such a moment, if anything.</summary>
    /// <param name="step">Which of several hits it is, counted from 1.</param>
    public void Speak(Moment moment, int step = 1)
    {
        // Effects move and leave as well, without an element.
        if (BaseElement is null || Voices.Of(Kind, moment, step) is not { } clip) return;
        // A way of several cells and a row of gifts would pile the same sound up; so would a creature's last hit and its farewell.
        bool mayRepeat = moment is not (Moment.Move or Moment.Fill or Moment.Leave);
        if (mayRepeat || !SoundController.instance.IsAlive() || !SoundController.instance.IsPlayingAudioClip(clip)) PlayAudioClip(clip);
    }

    /// <summary>A hit: its voice, or a generator's note of charge, and the sound of what it is made of.</summary>
    /// <param name="hit">Counted from 1.</param>
    public void SoundHit(int hit = 1) => Say(BaseElement is Switcher.IGenerator ? Moment.Charge : Moment.Hit, hit);

    /// <summary>As <see cref="Speak"/>; with a hit or a charge its material is heard, too.</summary>
    protected void Say(Moment moment, int step)
    {
        Speak(moment, step);
        if (moment is Moment.Hit or Moment.Charge && BaseElement is not null) Fabric.Of(Kind)?.Hit(this);
    }

    protected override void OnDisable() => LoopAudioClip(null);
}
