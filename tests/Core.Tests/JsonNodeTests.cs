/*
 * Pins down how JsonNode reads, converts and writes JSON. Reading is lenient, since absent members
 * and odd types give empty values, while parsing is strict and refuses malformed text. Writing
 * keeps the order of members, so a text survives the round trip unchanged.
 */
namespace Noxa.Tests;

public class JsonNodeTests
{
    [Fact]
    public void ReadingWhatIsNotThereNeverFails()
    {
        var node = JsonNode.Parse("""{"a":[1,"2",true,null],"id":9007199254740993}""");
        // Looking something up in a missing node gives another missing node, so the chain from
        // index 99 ends in 0.
        Assert.Equal((1, 2, 1, 0, 0),
            (node["a"][0].AsInt, node["a"][1].AsInt, node["a"][2].AsInt, node["a"][3].AsInt, node["a"][99]["x"][1].AsInt));
        // This is 2^53 + 1, which a double would round to 9007199254740992.
        Assert.Equal(9007199254740993, node["id"].AsLong);
        Assert.Empty(node["none"].Items);
        Assert.Equal("", node["none"].AsText);
    }

    [Fact]
    public void AYesMayComeAsAFlagANumberOrAText()
    {
        Assert.All(JsonNode.Parse("""[true,1,"true","1","ok"]""").Items, item => Assert.True(item.AsBool));
        Assert.All(JsonNode.Parse("""[false,0,"False","0","",null]""").Items, item => Assert.False(item.AsBool));
    }

    [Fact]
    public void WritesMembersInTheirOrderAndReadsThemBack()
    {
        var node = JsonNode.NewObject();
        for (int i = 20; i > 0; i--) node[$"k{i}"] = i;
        // Setting k20 again keeps its first place, and without k19 the next member is k18.
        node["k20"] = "ä\n\"";
        node.Remove("k19");
        node.Add("list", JsonNode.NewArray(1, 2.5, "x", false, JsonNode.Null));
        string text = node.ToString();
        Assert.StartsWith("{\"k20\":\"ä\\n\\\"\",\"k18\":18,", text);
        Assert.EndsWith("\"list\":[1,2.5,\"x\",false,null]}", text);
        Assert.Equal(text, JsonNode.Parse(text).ToString());
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{} x")]
    [InlineData("[1 2]")]
    [InlineData("\"\\ud800\"")]
    public void UnreadableTextIsAFormatError(string text)
    {
        Assert.Throws<FormatException>(() => JsonNode.Parse(text));
        Assert.False(JsonNode.TryParse(text, out var node));
        Assert.True(node.IsMissing);
    }
}
