using System.Collections;

namespace Noxa.Design;

/// <summary>Writes how many moves the player's amulet gives into the text below it.</summary>
public sealed class AmuletTextConfigurator : Component
{
    /// <summary>The text stays as it is for a player without an amulet.</summary>
    public static void WriteAmount(LocalizedText? text)
    {
        if (AmuletBoosterManager.Instance is not { } amulets) return;
        if (amulets.GetBestByType(AmuletBoosterManager.AmuletBoosterType.MoveBooster) is { } best)
            text.Say(null, $"{amulets.GetAmount(best.GetId())}");
    }

    protected override void Start() => StartRoutine(WriteWhenReady());

    private IEnumerator WriteWhenReady()
    {
        while (AmuletBoosterManager.Instance is null) yield return null;
        WriteAmount(GetComponentInChildren<LocalizedText>());
    }
}
