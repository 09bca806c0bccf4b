namespace Noxa.Switcher.View;

/// <summary>Lets any view hand out elements: it draws breath, heaves, and lets go at the top.</summary>
internal sealed class PlainGenerator(ElementView view) : IGenerator
{
    private const float LetsGo = 0.6f;

    private double readyAt;

    public void AwaitingGenerating()
    {
        readyAt = Time.Now + LetsGo * ((view as AnimatedElementView)?.PlayAnimation("spawn") ?? 0);
        view.Speak(Moment.Fill);
    }

    public bool IsReadyToGenerate() => Time.Now >= readyAt;

    public void FinishedGenerating()
    {
        if (view is AnimatedElementView { SpeaksForItself: true }) view.Speak(Moment.Give);
    }
}
