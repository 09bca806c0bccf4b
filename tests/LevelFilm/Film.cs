using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher;
using Noxa.Switcher.View;
using Noxa.Tests;

namespace Noxa.LevelFilm;

/// <summary>Takes a picture every few frames.</summary>
internal sealed class Film(LevelStage stage, Wishes options)
{
    private const int MostBlows = 30;

    private readonly Sheet sheet = new(options);
    private int frame;
    private int shots;
    private SceneObject? followed;

    /// <summary>A film that nobody keeps takes as long.</summary>
    private bool IsOver => Math.Max(shots, sheet.Count) >= options.Count;

    /// <summary>Films the player's drag and what comes of it.</summary>
    public void ShootSwap(Position from, Position to)
    {
        const int dragFrames = 6;
        followed = options.Follow is { } cell && stage.Board.GetPillowAtPosition(cell) is { } piece
            ? stage.Controller.Elements.GetPillowForId(piece.Id) : null;
        var (start, end) = (stage.PlaceOf(from), stage.PlaceOf(to));
        stage.Host.MoveTo(start);
        stage.Host.Press();
        Step();
        for (int i = 1; i <= dragFrames; i++)
        {
            stage.Host.MoveTo(Vector2.Lerp(start, end, i / (float)dragFrames));
            Step();
        }
        stage.Host.Release();
        while (!IsOver) Step();
    }

    /// <summary>Films a booster from its button to its target.</summary>
    public void ShootBooster(string name, Position cell)
    {
        stage.Host.Click($"Tray/{name}");
        stage.Host.MoveTo(stage.PlaceOf(cell));
        Shoot(0.4f);
        stage.Host.Press();
        Step();
        stage.Host.Release();
        while (!IsOver) Step();
    }

    /// <summary>A picture of the resting board, and one after each hit on a cell.</summary>
    public void ShootHits(Position cell)
    {
        for (; ; stage.Strike(cell))
        {
            stage.Host.MoveTo(default);
            stage.Settle();
            stage.Host.Wait(1);
            sheet.Add(stage.Host.TakePicture());
            if (IsOver) return;
        }
    }

    /// <summary>A row for each blow: the board before it, what comes of it, and the board at rest again.</summary>
    /// <param name="hit">Deals the blow of that number; false when nothing is left to hit.</param>
    public void ShootBlows(int count, Func<int, bool> hit)
    {
        stage.Settle();
        for (int blow = 0; blow < count; blow++)
        {
            var before = stage.Host.TakePicture();
            if (!hit(blow)) return;
            sheet.Add(before);
            stage.Host.MoveTo(default);
            stage.Host.Wait(options.From);
            for (int shot = 2; shot < options.Columns; shot++)
            {
                for (int i = 0; i < options.Every; i++) stage.Host.Step();
                sheet.Add(stage.Host.TakePicture());
            }
            stage.Settle();
            stage.Host.Wait(0.5);
            sheet.Add(stage.Host.TakePicture());
        }
    }

    /// <summary>Blow after blow, but only what a kind does: not the wait for it, nor the board's own play.</summary>
    /// <param name="hit">Deals the next blow; false when nothing is left to hit.</param>
    public void ShootActs(ElementType kind, Func<bool> hit)
    {
        const int framesAfter = 24;
        int calm = framesAfter;
        Vector2 place = default;
        stage.Host.World.OnPhase(FramePhase.Render, () =>
        {
            var actor = FindActor(kind);
            if (actor is not null && calm >= framesAfter) place = stage.PlaceOf(CellOf(actor));
            calm = actor is null ? calm + 1 : 0;
        });
        for (int blow = 0; blow < MostBlows && !IsOver; blow++)
        {
            stage.Settle();
            if (!hit()) return;
            stage.Host.MoveTo(default);
            int resting = 0;
            for (int step = 0; resting < framesAfter && !IsOver; step++)
            {
                stage.Host.Step();
                resting = stage.IsAtRest || stage.Controller.IsGameEnding && calm > 0 ? resting + 1 : 0;
                if (calm < framesAfter && step % options.Every == 0) sheet.Add(stage.Host.TakePicture(), place);
            }
        }
    }

    /// <summary>The pointer rests first, or the tap might begin a swap.</summary>
    public void ShootTip(Position cell)
    {
        stage.Settle();
        stage.Host.MoveTo(stage.PlaceOf(cell));
        stage.Host.Wait(1);
        stage.Host.Click(stage.PlaceOf(cell));
        Shoot(0);
    }

    public void Shoot(float seconds)
    {
        for (int left = Math.Max(1, (int)(seconds * 60)); left > 0 || seconds == 0 && !IsOver; left--) Step();
    }

    public void Save(string file) => sheet.Save(file);

    private ElementView? FindActor(ElementType kind) => stage.Controller.Elements.GetElementViews().Values.FirstOrDefault(view =>
        view.SceneObject.ActiveInHierarchy && view.GetPoolKey().Type == kind
        && (view.IsUpdating || view is AnimatedElementView { Body: { IsPlaying: true, LastState.Name: not "suggested" } }));

    private Position CellOf(ElementView view) =>
        stage.Controller.Elements.Board3DPositionToCoordinate(view.Transform.LocalPosition.AsVector2());

    private void Step()
    {
        stage.Host.Step();
        if (followed.IsAlive()) Console.WriteLine($"{frame,4}: {followed.Transform.LocalPosition} {stage.Controller.State}");
        int since = frame++ - (int)(Math.Max(options.From, 0) * 60);
        if (IsOver || since < 0 || since % options.Every != 0) return;
        shots++;
        if (options.Picture is not null) sheet.Add(stage.Host.TakePicture());
    }
}
