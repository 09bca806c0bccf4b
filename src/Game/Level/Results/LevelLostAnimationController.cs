/*
 * Tells the player why a level was lost: OnConfigure picks the sentence and starts the guide and
 * the text, and the Finish routine sets the flag that the base class waits for before it fades the
 * show out.
 */
using System.Collections;

namespace Noxa.Animation;

/// <summary>Says why the level can't go on.</summary>
public sealed class LevelLostAnimationController : InGameAnimation
{
    private const float ShowTime = 2.5f;

    public Puppet GuideAnimation = null!;
    public Animator TextAnimation = null!;
    public LocalizedText LostTranslation = null!;
    public string OutOfMovesTranslationKey = "";
    public string NoPossibleMovesTranslationKey = "";

    private bool isDone;

    public override bool IsDone => isDone;

    protected override void OnConfigure(Level level, int score, bool hasMoves)
    {
        isDone = false;
        // Despite its name, a true hasMoves selects the text for a board without a possible move.
        LostTranslation.Say(hasMoves ? NoPossibleMovesTranslationKey : OutOfMovesTranslationKey);
        GuideAnimation.Play(GuideData.OhNo, 1);
        TextAnimation.Play(ResultMotions.Show);
        StartRoutine(Finish());
    }

    private IEnumerator Finish()
    {
        yield return Wait.Seconds(ShowTime);
        isDone = true;
    }
}
