using System.Text.RegularExpressions;
using Noxa.Server;

namespace Noxa.Tests.Festivities;

public sealed partial class LanguageTests : EventGame
{
    /// <summary>The settings lie over the map, so whoever closes them sees it as it was written before.</summary>
    [Fact]
    public void AnotherLanguageIsReadOnTheWholeMapAtOnce()
    {
        Join(Scenario.Shipped.With("""{ "welcomeGold": 1250 }"""), level: 45);
        ComeBack();
        Language.instance!.CurrentLang = "de";
        Host.Wait(0.1);
        var atOnce = Read();
        ComeBack();
        Assert.Contains("1.250", atOnce);
        Assert.Equal(Read(), atOnce);
        AssertNoErrors();
    }

    private void ComeBack()
    {
        LeaveMap();
        Click("Play");
        CloseAll();
        Host.Wait(1.5);
    }

    private List<string> Read()
    {
        List<string> texts = [];
        foreach (var text in Host.World.Track<Text>())
            if (text.Value.Length > 0 && !OnTheBoxes().IsMatch(text.Value)) texts.Add(text.Value);
        texts.Sort(StringComparer.Ordinal);
        return texts;
    }

    /// <summary>Clocks, and the counts that take turns with them.</summary>
    [GeneratedRegex(@"\d:\d\d|\d / \d")]
    private static partial Regex OnTheBoxes();
}
