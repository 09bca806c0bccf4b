/*
 * Builds a sheet of labelled cells that show the animators of the game. Cell wraps a function that
 * makes one animator in a Repeater, whose routine clears the cell, calls the function, starts the
 * result, waits for its end, pauses and begins again. The small helpers Star, Put, Pulse and
 * Flight place things in the cell and return what the animators are assigned to. Two cells,
 * DotsAnimation and SkeletonFrameAnimator, hold their component directly and do without the
 * Repeater.
 */
using System.Collections;
using System.Numerics;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>Every kind of tween in a cell of its own, again and again.</summary>
public static class TweenSheet
{
    /// <summary>
    /// Seconds is the length most cells share; Pause is how long the finished state stays to be
    /// seen before the next round.
    /// </summary>
    private const float Seconds = 2, Pause = 0.8f;

    /// <summary>
    /// The first cells come from the Ease enumeration, so a new value there gets its cell by
    /// itself. The functions run anew in each round and must therefore create all they need under
    /// the place they are given.
    /// </summary>
    [Template("Tweens")]
    public static Component Build() => Sheet.Of(3, 190,
    [
        .. Enum.GetValues<TweenHelper.Ease>().Select(ease => Cell($"Mover {ease}", place => Flight(place).SetEase(ease))),
        Cell("Mover, curved", place => Flight(place).Curved()),
        Cell("Scaler", place => Pulse(Star(place), 1.8f, 0.4f, Seconds)),
        Cell("ScalerUI", place =>
        {
            // The parts of a tuple are evaluated from left to right, so the empty star goes into
            // the cell before the one that moves to it.
            var (goal, star) = (Put(place, Picture(Pictures.Interface.StarEmpty, 120)), Star(place));
            return ScalerUI.Assign(star).Setup(star, goal).Time(Seconds);
        }),
        Cell("Fader", place => Fader.Assign(Star(place)).Out(Seconds)),
        Cell("FaderRenderer", place =>
        {
            // This heart is drawn by a SpriteRenderer and isn't a widget, so it is attached by
            // SetParent instead of Put. As a child of the cell it is still cleared away with the
            // rest.
            var heart = new SceneObject("Heart")
                .With<SpriteRenderer>(it => (it.Sprite, it.SortingLayer) = (Art.Find(Pictures.Interface.Heart), Noxa.Layers.Tips))
                .With<SpriteUIScaler>().With<RotationLock>();
            heart.Transform.SetParent(place, keepWorldPlace: false);
            return FaderRenderer.Assign(heart).In(Seconds);
        }),
        Cell("CrossFader", place => CrossFader.Assign(place.SceneObject)
            .Setup(Put(place, Picture(Pictures.Interface.Heart, 72)), Star(place), Seconds)),
        Cell("SliderAnimator", place =>
        {
            var filling = SliderAnimator.Assign(Put(place, Bar().Width(170))).Setup(0.1f, 1);
            filling.Duration = Seconds;
            return filling;
        }),
        Cell("IntValue in time", place => IntValue.Assign(Put(place, Write("", Lettering.Label))).Setup(0, 25000).InTime((int)Seconds)),
        Cell("IntValue by steps", place => IntValue.Assign(Put(place, Write("", Lettering.Label))).Setup(10, 0).Step(Seconds / 10)),
        Cell("ChainSerial", place =>
        {
            // The figure is kept in a variable because Put returns only its SceneObject, while the
            // second link of the chain needs its Puppet. The chest first grows from 0 to 1 in half
            // a second, then opens.
            var chest = Figure(Pictures.Interface.Chest, 110);
            return ChainSerial.Assign(Put(place, chest)).Add(Pulse(chest.SceneObject, 1, 0, 0.5f))
                .Add(SkeletonAnimator.Assign().Setup(chest.Puppet, "open"));
        }),
        Cell("ChainParallel", place => ChainParallel.Assign(place.SceneObject)
            .Setup([.. new[] { -60, 0, 60 }.Select(x => Pulse(Star(place, x), 1, 0.2f, 0.8f))], offset: 0.6f)),
        ("DotsAnimation", LoadingWord(30)),
        ("SkeletonFrameAnimator", Acting(Figure(Pictures.Elements.Hamster, 110))),
    ]);

    private static PuppetGraphic Acting(PuppetGraphic figure) =>
        figure.With(new SkeletonFrameAnimator { Bones = figure.Puppet, Frames = [new("active", 2), new("life", 0, FlipX: true)] });

    /// <summary>
    /// The star starts 60 left of the middle and its goal is 60 right of it, in local coordinates,
    /// so each cell can use the same numbers. Callers refine the Mover with an ease or a curve
    /// before the Repeater starts it.
    /// </summary>
    private static Mover Flight(Transform place)
    {
        var star = Star(place, -60);
        return Mover.Assign(star).Setup(star, new Vector3(60, 0, 0)).Local().In(Seconds);
    }

    /// <summary>
    /// Mind the order: the goal comes before the start. Pulse(star, 1.8f, 0.4f, 2) grows from 0.4
    /// to 1.8.
    /// </summary>
    private static Scaler Pulse(SceneObject thing, float to, float from, float seconds) =>
        Scaler.Assign(thing).Setup(thing, to, from).Time(seconds);

    private static SceneObject Star(Transform place, float x = 0) => Put(place, Picture(Pictures.Interface.StarWon, 56), x);

    private static SceneObject Put(Transform place, Component thing, float x = 0)
    {
        place.Containing(thing.At(Corner.Middle, x));
        return thing.SceneObject;
    }

    /// <summary>
    /// Make is set in the initializer, before the component can start, because Start needs it at
    /// once.
    /// </summary>
    private static (string, Node) Cell(string name, Func<Transform, IBaseAnimator> make) =>
        (name, UiBuilder.Layers().With(new Repeater { Make = make }));

    private sealed class Repeater : Component
    {
        public Func<Transform, IBaseAnimator> Make = null!;

        protected override void Start() => StartRoutine(Repeat());

        private IEnumerator Repeat()
        {
            while (true)
            {
                // Clearing happens at the start of a round, not at its end, so the last state of
                // the tween stays visible during the pause.
                SceneObjectUtil.DestroyAllChildren(Transform);
                // Declared inside the loop, so each round has a flag of its own and a late call
                // from an earlier tween can't end the present one.
                bool isOver = false;
                var tween = Make(Transform);
                // Subscribed before the start, so that a tween which ends at once isn't missed;
                // without the event the loop below would wait for ever.
                tween.OnAnimationEnd += _ => isOver = true;
                tween.StartAnimation();
                while (!isOver) yield return null;
                yield return Wait.Seconds(Pause);
            }
        }
    }
}
