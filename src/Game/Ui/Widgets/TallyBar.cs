namespace Noxa;

/// <summary>A bar that says in numbers, too, how far something is.</summary>
public sealed class TallyBar : Component
{
    public Slider Bar = null!;
    public Text Numbers = null!;

    public void Show(int done, int wanted)
    {
        done = Math.Clamp(done, 0, Math.Max(0, wanted));
        Bar.Value = wanted > 0 ? done / (float)wanted : 1;
        Numbers.Value = $"{done} / {wanted}";
    }
}
