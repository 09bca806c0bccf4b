/*
 * Queues a replay of Level, or the way back to the map if ForceBackToMap is set; the caller fills
 * both fields before PlayAgain.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Offers the level once more, or leads back to the map.</summary>
public sealed class PlayAgainButtonController : Component
{
    public Level Level;
    public LevelPopup? OnPlayAgain;
    public FlowAction? OnBackToMap;
    public bool ForceBackToMap;

    public void PlayAgain()
    {
        var handler = GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();
        if (ForceBackToMap)
        {
            // Without a map action nothing is queued; the replay is no fallback.
            if (OnBackToMap is not null) handler.QueueAction(OnBackToMap);
        }
        else if (OnPlayAgain is not null)
        {
            var again = DataAsset.Copy(OnPlayAgain);
            again.Level = Level;
            handler.QueueAction(again);
        }
    }
}
