namespace Noxa.Switcher.View;

/// <summary>A number gets out of the way while its element leaps or chews.</summary>
public sealed partial class ElementBadge
{
    private float fadesFrom = 1, fadesTo = 1;
    private double fadeBegan, fadeEnds;

    private float Alpha =>
        Time.Now >= fadeEnds ? fadesTo : float.Lerp(fadesFrom, fadesTo, (float)((Time.Now - fadeBegan) / (fadeEnds - fadeBegan)));

    public void FadeOut(float seconds) => FadeTo(0, seconds);

    public void FadeIn(float seconds) => FadeTo(1, seconds);

    private void FadeTo(float alpha, float seconds)
    {
        (fadesFrom, fadesTo) = (Alpha, alpha);
        (fadeBegan, fadeEnds) = (Time.Now, Time.Now + seconds);
    }
}
