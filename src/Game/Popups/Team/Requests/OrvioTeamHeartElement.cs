namespace Noxa;

/// <summary>The place of one life that somebody has asked for.</summary>
public sealed class OrvioTeamHeartElement : Component
{
    public SceneObject Life = null!, Shadow = null!;
    public AvatarUI Avatar = null!;
}
