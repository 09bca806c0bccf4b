namespace Noxa.Engine;

/// <summary>
/// Decides in the very moment of a click or a key whether the controls below it hear of it; they look the same either way. Only the
/// nearest gate above a control counts.
/// </summary>
public interface IInputGate
{
    bool IsOpen { get; }

    internal static bool LetsThrough(SceneObject? target) =>
        Events.FindHandler<IInputGate>(target)?.GetComponent<IInputGate>()?.IsOpen != false;
}
