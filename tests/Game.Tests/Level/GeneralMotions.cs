using System.Text.RegularExpressions;
using Noxa.Engine;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>
/// Every drawing answers to nearly every name with some hop, so a view works although nothing is seen to open, fill or break. This watches
/// what the views play, and names the changes of state for which a drawing has only that hop.
/// </summary>
internal sealed partial class GeneralMotions
{
    private readonly LevelStage stage;
    private readonly HashSet<(string Drawing, string Motion)> seen = [];

    public GeneralMotions(LevelStage stage)
    {
        this.stage = stage;
        stage.Host.World.OnPhase(FramePhase.Render, Watch);
    }

    public List<string> Found { get; } = [];

    [GeneratedRegex(@"^(active\d|gather\d|spawn\d|idle\d|open|close|change|unactive|temp|cut|crush\d?)$")]
    private static partial Regex ChangeOfState { get; }

    private void Watch()
    {
        foreach (var view in stage.Controller.Elements.GetElementViews().Values) Watch(view);
        foreach (var view in stage.Controller.TilesElements.SceneObjectToElementView.Values) Watch(view);
    }

    private void Watch(ElementView view)
    {
        if (view is not AnimatedElementView { Body: { LastState.Name: { Length: > 0 } motion } body }) return;
        if (seen.Add((body.Drawing, motion)) && ChangeOfState.IsMatch(motion) && body.Data!.FindMotion(motion)!.IsGeneral)
            Found.Add($"{body.Drawing} has only the general motion for \"{motion}\"");
    }
}
