/*
 * Checks the table of voices and listens to what is played when pieces are hit or move. An Ear in
 * the scene notes the clips of the sound controller in each frame, and the tests compare its list
 * after the level has settled. When the Ear is added decides whether the laying out of the level
 * is heard too.
 */
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

public class VoiceTests
{
    /// <summary>A slip of the pen must not wait for the level that holds the kind.</summary>
    [Fact]
    public void TheTableNamesKindsAndSoundsThatExist()
    {
        // A kind may be silent at a moment, so null passes; a clip that is named must have a
        // length.
        foreach (var kind in Enum.GetValues<ElementType>())
            foreach (var moment in Enum.GetValues<Moment>())
                for (int step = 1; step <= 3; step++)
                    if (Voices.Of(kind, moment, step) is { } clip) Assert.True(clip.Length > 0, $"{kind} {moment}");
    }

    [Theory]
    [InlineData(ElementType.Clock, 1, Sounds.Ding)]
    [InlineData(ElementType.TennisMachine, 3, Sounds.Charge, Sounds.Charge2, Sounds.MachineStart, Sounds.ReleaseMachine, Sounds.Bounce)]
    [InlineData(ElementType.Chicken, 3, Sounds.Hen)]
    [InlineData(ElementType.Nut, 3, Sounds.CageWoodHit, Sounds.CageWoodOpen)]
    public void AKindIsHeardWhenItIsHit(ElementType kind, int hits, params string[] sounds)
    {
        using var stage = new LevelStage(Showroom.For(kind), number: 51);
        stage.Settle();
        var ear = new SceneObject("Ear").Enter().Add<Ear>();
        for (int i = 0; i < hits; i++) stage.Strike(Showroom.Place);
        stage.Settle();
        // Other sounds are ignored and repeats dropped, but the order of first hearing remains and
        // has to match.
        Assert.Equal(sounds, ear.Heard.Where(sounds.Contains).Distinct());
    }

    [Fact]
    public void AMoverIsHeardOnItsWayButNotWhileTheLevelIsLaidOut()
    {
        using var stage = new LevelStage(Showroom.For(ElementType.Car), number: 51);
        // Added before the level settles, unlike above, because here the silence during the laying
        // out is itself checked.
        var ear = new SceneObject("Ear").Enter().Add<Ear>();
        stage.Settle();
        Assert.DoesNotContain(Sounds.Drive, ear.Heard);
        var car = stage.Controller.Elements.GetElementViews().Values.Single(view => view.BaseElement.Type == ElementType.Car);
        float start = car.Transform.LocalPosition.X;
        // Strikes and moves take turns, six at most, until the car has left its column; the
        // assertion below fails if it never does.
        for (int i = 0; i < 6 && car.Transform.LocalPosition.X == start; i++)
        {
            if (i % 2 == 0) stage.Strike(Showroom.Place);
            else stage.PlayOn();
            stage.Settle();
        }
        Assert.NotEqual(start, car.Transform.LocalPosition.X);
        Assert.Contains(Sounds.Drive, ear.Heard);
    }

    private sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// A clip is noted again in every frame in which a source holds it, so the list is full of
        /// repeats.
        /// </summary>
        protected override void Update()
        {
            foreach (var source in SoundController.instance!.SceneObject.GetComponents<AudioSource>())
                if (source.Clip is { } clip) Heard.Add(clip.Name);
        }
    }
}
