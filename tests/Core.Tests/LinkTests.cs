/*
 * Checks which addresses may leave the game, when an installed app takes over a link, and how
 * parameters are packed into a query and read back. The constructor puts Browser in place of the
 * application, so nothing is really opened: it lists the addresses it is given, and HasApp decides
 * its answer about apps.
 */
namespace Noxa.Tests;

public class LinkTests : TestRun
{
    private readonly Browser browser = new();

    public LinkTests() => Machine.Application = browser;

    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("mailto:help@example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xterm", false)]
    [InlineData("calc.exe", false)]
    [InlineData("steam://run/1", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void OnlyAddressesOfWebAndMailLeaveTheGame(string? url, bool opens)
    {
        Platform.OpenURL(url);
        Assert.Equal(opens ? [url!] : [], browser.Opened);
    }

    [Fact]
    public void AnInstalledAppIsPreferredForItsLinks()
    {
        var opener = new URLOpener();
        opener.AddMapping("OfficialGroup", "app://group/1");
        opener.OpenUrl("https://example.com/OfficialGroup");
        browser.HasApp = true;
        opener.OpenUrl("https://example.com/OfficialGroup");
        // The mapping minds upper and lower case, so this address goes out unchanged although the
        // app is there.
        opener.OpenUrl("https://example.com/officialgroup");
        Assert.Equal(["https://example.com/OfficialGroup", "app://group/1", "https://example.com/officialgroup"], browser.Opened);
    }

    [Fact]
    public void ParametersSurviveTheWayThroughALink()
    {
        var parameters = new Dictionary<string, string> { ["name"] = "a&b = c/d?", ["ü"] = "" };
        string query = RequestUtils.CreateURLParams(parameters);
        // Separators within names and values are escaped, and ü becomes its two UTF-8 bytes.
        Assert.Equal("?name=a%26b+%3D+c%2Fd%3F&%C3%BC=", query);
        Assert.Equal(parameters, RequestUtils.GetQueryParams("https://example.com/path" + query));
        // Text without a question mark is read as a query itself. A name without a value gives an
        // empty text, and a value without a name is dropped.
        Assert.Equal(new() { ["a"] = "x/y", ["b"] = "" }, RequestUtils.GetQueryParams("a=x/y&b&=3"));
        Assert.Empty(RequestUtils.GetQueryParams("https://example.com/path")!);
        Assert.Null(RequestUtils.GetQueryParams(""));
        // Plain Base64 gives "+/8=" here; the three signs that a link would need escaped become Q,
        // x and i.
        Assert.Equal("Qx8i", Base64.EncodeStripped([0xFB, 0xFF]));
    }

    private sealed class Browser : PlainApplication
    {
        public readonly List<string> Opened = [];
        public bool HasApp;

        public override void OpenUrl(string url) => Opened.Add(url);

        public override bool CanOpenUrl(string url) => HasApp;
    }
}
