using System.Collections;
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Welcomes the player in a new episode, with fireworks.</summary>
public sealed class EpisodeUnlockedConfigurator : PopupConfigurator
{
    public Level Level;

    /// <summary>"{0}" is the episode.</summary>
    public LocalizedText? Header;
    public EpisodeBackgroundSetter? Background;

    /// <summary>Swings open once the popup stands.</summary>
    public Puppet? Gate;
    public Transform? FireworkParent;
    public Template? FireworkTemplate;
    public int FireworkAmount = 6;

    /// <summary>How far they lean, in degrees: in turn to one side and to the other.</summary>
    public int Range = 24;

    /// <summary>Seconds between two of them.</summary>
    public float Delay = 0.45f;

    protected override bool CanConfigure => true;

    /// <summary>Either the first level behind the gate was named, or the last one before it.</summary>
    private int EpisodeId => Level.LevelId == 1 ? Level.EpisodeId : Level.EpisodeId + 1;

    public void TrySendOGEpisode() => Actions.QueueAction(new OpenGraphEpisode { Type = OG.TypeLand.Entered, EpisodeId = EpisodeId });

    public override void OnPopupShowed()
    {
        if (Gate.IsAlive()) Gate.Play("open");
    }

    protected override void Configure(object? action)
    {
        if (action is EpisodePopup episode && episode.Level.IsValid()) Level = episode.Level;
        Header.Say(null, $"{EpisodeId}");
        if (Background.IsAlive())
        {
            Background.EpisodeId = EpisodeId;
            Background.Configure();
        }
        if (FireworkTemplate is not null && FireworkParent is not null) StartRoutine(LightFireworks(FireworkTemplate, FireworkParent));
    }

    private IEnumerator LightFireworks(Template template, Transform parent)
    {
        var random = new Random(Machine.Clock.UtcNow.Millisecond);
        int range = Range;
        for (int i = 0; i < FireworkAmount; i++)
        {
            range = -range;
            var firework = template.Instantiate(parent);
            firework.Transform.LocalPosition = Vector3.Zero;
            firework.Active = true;
            firework.Transform.LocalRotation = range < 0 ? random.Range(range, 0) : random.Range(0, range);
            yield return Wait.Seconds(Delay);
        }
    }
}
