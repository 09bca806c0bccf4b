/*
 * Checks that writing an address into the shipped config.json is enough for
 * ServerAddresses.Complete to enable two features and to bring three minimum levels below the
 * level limit, and that an empty address leaves them closed.
 */
using Noxa.Backend;

namespace Noxa.Tests.Backend;

public sealed class ServerAddressesTests
{
    /// <summary>With the settings as they ship: whoever runs a server needn't know of any other.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("http://127.0.0.1:5000", true)]
    public void NamingAServerIsEnoughToOpenWhatLivesOnIt(string url, bool isOpen)
    {
        var config = new Config(File.ReadAllText(Path.Combine(ContentFolder.Root, "texts", "config.json")));
        config.Set("backend.url", url);
        ServerAddresses.Complete(config);
        Assert.All(["orvio_team.enabled", "orvio_fortune.enabled"], name => Assert.Equal(isOpen, config.GetInt(name) == 1));
        // A minimum level at or above level.limit counts as closed.
        Assert.All(
            ["coins.min_level", "specialItems.min_level", "gold_mine.min_level"],
            name => Assert.Equal(isOpen, config.GetInt(name) < config.GetInt("level.limit")));
    }
}
