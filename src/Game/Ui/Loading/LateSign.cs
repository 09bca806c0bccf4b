using System.Collections;

namespace Noxa;

/// <summary>Shows something only when the wait grows long: short ones must not flicker.</summary>
public sealed class LateSign : Component
{
    private const float PatienceSeconds = 0.7f;

    public SceneObject? Sign;

    protected override void Start() => StartRoutine(Show());

    private IEnumerator Show()
    {
        yield return Wait.RealSeconds(PatienceSeconds);
        if (Sign.IsAlive()) Sign.Active = true;
    }
}
