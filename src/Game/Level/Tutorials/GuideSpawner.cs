using Noxa.Assets;

namespace Noxa;

/// <summary>Shows the owl that explains the game.</summary>
public sealed class GuideSpawner : Component
{
    private const string AtRest = "idle";

    private PuppetGraphic? figure;
    private bool shouldUpdate;

    public string AnimationName = AtRest;

    /// <summary>0 for without end.</summary>
    public int PlayTimes = 1;

    public bool FlipX;

    /// <summary>What was set anew is seen from the next frame on.</summary>
    public void ShouldUpdateState() => shouldUpdate = true;

    protected override void Awake()
    {
        figure = SceneObject.Add<PuppetGraphic>();
        figure.Puppet.Drawing = Pictures.Characters.Guide;
        shouldUpdate = true;
    }

    protected override void OnEnable() => shouldUpdate = true;

    protected override void Update()
    {
        if (!shouldUpdate || figure is null) return;
        shouldUpdate = false;
        figure.Puppet.FlipX = FlipX;
        figure.Puppet.Play(AnimationName, PlayTimes);
    }
}
