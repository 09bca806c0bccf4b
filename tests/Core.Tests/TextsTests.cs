/*
 * Checks how texts are looked up and how they follow the chosen language. The constructor lays out
 * three languages and the texts of two of them as resources, then sets up Language and Texts as
 * shared instances. The tests change the language or the resources and look at what Get returns.
 */
namespace Noxa.Tests;

public class TextsTests : TestRun
{
    public TextsTests()
    {
        Resources["Languages"] = """{"en":"English","de":"Deutsch","fr":"Français"}""";
        Resources["Texts_en"] = """{"a":"x {b} y","b":"{c}!","c":"{d}","d":"z","moves":"{0} of {count}","play":"Play"}""";
        Resources["Texts_de"] = """{"play":"Spielen"}""";
        Language.instance = new Language(new PlayerPrefsWrapper());
        Texts.instance = new Texts();
    }

    /// <summary>
    /// Depth counts the rounds of replacement. With 2, "x {b} y" becomes "x {c}! y" and then "x
    /// {d}! y"; a third round puts in "z". Keys ignore case, a reference without a text stays as
    /// written, and an unknown key comes back itself.
    /// </summary>
    [Theory]
    [InlineData("A", 2, "x {d}! y")]
    [InlineData("a", 3, "x z! y")]
    [InlineData("moves", 2, "{0} of {count}")]
    [InlineData("Not.There", 2, "Not.There")]
    public void FollowsReferencesToTheGivenDepth(string key, int depth, string expected) =>
        Assert.Equal(expected, Texts.instance!.Get(key, depth));

    [Fact]
    public void ReloadsWithTheLanguageUnlessForbidden()
    {
        int changes = 0;
        Texts.Changed += () => changes++;
        Texts.instance!.Update([new("Play", "Go"), new("extra", "more")]);
        Assert.Equal("Go", Texts.instance.Get("play"));

        Language.instance!.CurrentLang = "de";
        // The update and the switch of language count one change each. The reload drops what
        // Update added, so "extra" has no text left and returns its key.
        Assert.Equal(("Spielen", "extra", 2), (Texts.instance.Get("play"), Texts.instance.Get("extra"), changes));

        Texts.instance.ChangeAllowed = false;
        Language.instance.CurrentLang = "en";
        Assert.Equal("Spielen", Texts.instance.Get("play"));
    }

    [Fact]
    public void ALanguageWithoutTextsFallsBackToEnglishInsteadOfEndingTheGame()
    {
        // French is listed among the languages but has no Texts_fr resource.
        Language.instance!.CurrentLang = "fr";
        Assert.Equal("Play", Texts.instance!.Get("play"));
        Assert.Contains(Logged, entry => entry.Level == Logger.Level.Error);
    }

    [Fact]
    public void TheChosenLanguageIsKeptAndUnknownOnesAreIgnored()
    {
        Language.instance!.CurrentLang = "xx";
        Assert.Equal("en", Language.instance.CurrentLang);
        Language.instance.LockLang = "de";
        Language.instance.CurrentLang = "fr";
        Assert.Equal("de", Language.instance.CurrentLang);
        // A new Language has only the preferences to go by, so this shows that the choice was
        // stored. Once German is no longer listed, the stored choice gives way to English.
        Assert.Equal("de", new Language(new PlayerPrefsWrapper()).CurrentLang);

        Resources["Languages"] = """{"en":"English"}""";
        Assert.Equal("en", new Language(new PlayerPrefsWrapper()).CurrentLang);
    }
}
