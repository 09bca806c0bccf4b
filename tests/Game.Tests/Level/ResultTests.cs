/*
 * Plays the full-screen shows for praise, victory and defeat on a real level stage, and checks
 * their words, their stars and that they finish. Two rounds on the same controller prove that a
 * show can start again after it has hidden itself.
 */
using Noxa.Animation;
using static Noxa.Animation.InGameFullScreenAnimationController;

namespace Noxa.Tests;

public class ResultTests
{
    private const string Plain =
        """{ "moves": 18, "data": { "colors": 5, "cols": 9, "rows": 9, "tiles": [], "gatherers": [[7, 1, 2, 0, 60]] } }""";

    /// <summary>Each show ends by itself and can be played again: the board waits for it.</summary>
    [Theory]
    [InlineData(Animations.Congratulation, 2500, "Great! Super!")]
    [InlineData(Animations.Congratulation, 0, "Done!")]
    [InlineData(Animations.Won, 2500, "Level won!")]
    [InlineData(Animations.Lost, 0, "Out of moves!")]
    public void AShowSaysWhatHappenedAndEnds(Animations animation, int score, string words)
    {
        // Fills the empty tile list with 81 zeros. With these star limits a score of 2500 passes
        // 1000 and 2000 but not 3000, hence Stars2 below.
        using var stage = new LevelStage(Plain.Replace("[]", $"[{string.Join(',', new int[81])}]"), stars: [1000, 2000, 3000]);
        var shows = InGameFullScreenAnimationController.instance!;
        for (int round = 0; round < 2; round++)
        {
            shows.PlayAnimation(animation, new Level(4), score, hasMoves: false);
            var show = shows.AnimationsData[animation].SceneObject;
            stage.Host.Wait(0.5);
            Assert.False(shows.IsDone());
            // The shown text is looked for inside the expected words, so "Great! Super!" accepts
            // either cheer.
            Assert.Contains(show.GetComponentInChildren<LocalizedText>()!.GetComponent<Text>()!.Value, words);
            if (animation == Animations.Won)
                Assert.Equal(["Stars2"], show.Transform.Children
                    .Where(child => child.SceneObject.Active && child.Name.StartsWith("Stars")).Select(child => child.Name));
            stage.Host.WaitUntil(shows.IsDone, atMostSeconds: 4);
            // Being done comes before being hidden; the next round must start from a hidden show.
            stage.Host.WaitUntil(() => !show.Active, atMostSeconds: 1);
        }
    }
}
