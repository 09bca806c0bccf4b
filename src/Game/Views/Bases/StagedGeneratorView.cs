namespace Noxa.Switcher.View;

/// <summary>A generator that every hit changes: each stage has a motion and parts of its own.</summary>
public abstract class StagedGeneratorView : GeneratorView
{
    protected override bool QueuesHits => true;

    protected override string HitMotion(int hit) => $"active{hit}";

    protected override void ShowHits(int hits) => Parts.ShowStage(hits + 1);
}
