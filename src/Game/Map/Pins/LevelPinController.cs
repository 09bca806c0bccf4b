/*
 * Answers clicks and hovering on a pin, with the LevelPinConfigurator above it telling the level
 * and whether it is unlocked. PlayLevel queues the level's popup, while StartHover and EndHover
 * enlarge the pin and set it back.
 */
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The part of a level's pin that is clicked. A closed one doesn't answer.</summary>
public sealed class LevelPinController : Component, IMapHover
{
    private const float Growth = 1.1f;

    /// <summary>The popup of a level.</summary>
    public LevelPopup OnClick = null!;

    public AudioClip? OnHovered;

    private Vector3? BaseScale;

    private LevelPinConfigurator Configurator => field ??= GetComponentInParent<LevelPinConfigurator>()!;

    public bool CanBePressed => Configurator.IsUnlocked;

    public Level GetLevelForPin() => Configurator.Level;

    public void PlayLevel()
    {
        if (!Configurator.IsUnlocked) return;
        // The level is written into a copy, so the popup in OnClick isn't changed by a click.
        var popup = DataAsset.Copy(OnClick);
        popup.Level = Configurator.Level;
        GetComponent<ActionHandler>()!.QueueAction(popup);
    }

    public void StartHover()
    {
        if (!Configurator.IsUnlocked) return;
        // The scale is remembered at the first hover only, so a repeated start gives 1.1 times the
        // size again and not 1.21.
        Transform.LocalScale = (BaseScale ??= Transform.LocalScale) * Growth;
        if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(OnHovered, loop: false);
    }

    public void EndHover()
    {
        if (BaseScale is { } scale) Transform.LocalScale = scale;
    }
}
