using Noxa.Animation;

namespace Noxa;

/// <summary>The amulet that the player brings into the level.</summary>
public sealed class AmuletBoosterConfigurator : Component
{
    public bool hasAmulet => false;

    public bool IsDoneAnimating => true;

    public ICustomSpawnElement? GetAmuletSpawner() => null;

    public void Reconfigure()
    {
    }

    public void AmuletTutorial()
    {
    }

    public void AttachCustomSpawnAnimator(ICustomSpawnAnimator animator)
    {
    }
}
