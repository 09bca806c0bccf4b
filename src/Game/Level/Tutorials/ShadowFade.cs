namespace Noxa;

/// <summary>Lets a shadow fall slowly, each time that it appears.</summary>
internal sealed class ShadowFade : Tone
{
    public float FadeTime = 0.8f;

    private float time;

    public override float Alpha => Math.Min(1, time / FadeTime);

    protected override void OnEnable()
    {
        time = 0;
        base.OnEnable();
    }

    protected override void Update() => time += Time.DeltaTime;
}
