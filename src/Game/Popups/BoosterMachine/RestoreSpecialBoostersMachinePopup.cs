/*
 * Decides at its start whether the restore popup is needed. Start first settles the level, then
 * either shows the popup through the base class or, when the machine has just been restored,
 * queues the follow-up actions itself and ends.
 */
namespace Noxa.StateFlow;

/// <summary>Offers to bring back the boosters that a lost level has taken. Who has just paid for that sees no offer.</summary>
public sealed class RestoreSpecialBoostersMachinePopup : InteractivePopup
{
    public RestoreSpecialBoostersMachine? RestoreAction;
    public QueueTryAgainAction? CloseAction;
    public ShowAskForItemSuggestionPopup? AskForItemAction;
    public ItemPopup? AmuletRewardAction;
    public ShowOrvioTeamPopup? ShowOTPopupAction;

    public override string Description => $"{base.Description} (Level: {TryAgainSettings.Instance?.Level})";

    public override void Start()
    {
        ChooseLevel();
        // Without a SpecialBoosters instance this is true as well, and the popup takes its usual
        // way.
        if (SpecialBoosters.instance?.JustRestored != true)
        {
            base.Start();
            return;
        }
        if (TryAgainSettings.Instance is { } settings) settings.TryAgain = true;
        if (CloseAction is not null) Flow.QueueAction(Copy(CloseAction));
        if (RestoreAction is not null)
        {
            var restoration = Copy(RestoreAction);
            restoration.Source = SpecialBoostersRestorationSource.Buy;
            Flow.QueueAction(restoration);
        }
        // The base Start was not called on this path, so the action has to end itself.
        State = ActionState.Ended;
    }

    private static void ChooseLevel()
    {
        if (TryAgainSettings.Instance is not { } settings) return;
        // Only an invalid level is replaced: by the suggested one, or by Level.Min without any
        // progress.
        if (!settings.Level.IsValid()) settings.Level = PlayerProgress.instance?.GetSuggestedLevel(false) ?? Level.Min;
        if (Game.instance is { } game)
            (game.CurrentLevel, game.LastLevel) = (settings.Level, PlayerProgress.instance?.LastLevel ?? settings.Level);
    }
}
