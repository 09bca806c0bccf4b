/*
 * Shows the build string beside a red DEV mark. Build lays both texts in a row and attaches the
 * component to it; enabling it starts Fill, which waits frame by frame until BuildInfo is alive
 * and then writes both.
 */
using System.Collections;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugVersionDisplayer : Component
{
    private readonly Text BuildType = Write("", Lettering.Plain with { Size = 18 });
    private readonly Text version = Write("", Lettering.OnViolet with { Size = 18 }).Left().FillWidth();

    public static Component Build()
    {
        var it = new DebugVersionDisplayer();
        return Row(6, it.BuildType, it.version).With(it);
    }

    protected override void OnEnable() => StartRoutine(Fill());

    private IEnumerator Fill()
    {
        while (!BuildInfo.instance.IsAlive()) yield return null;
        (version.Value, BuildType.Value, BuildType.Color) = (BuildInfo.instance.BuildString, "DEV", new Color(1, 0, 0));
    }
}
