/*
 * Feeds small JSON tables with deliberate slips to KindTables and compares the faults it reports
 * with the words expected in them, through AssertNamed.
 */
using Noxa.Content;

namespace Noxa.Tests;

public sealed class KindTablesTests
{
    /// <summary>
    /// The first row has no slips, so it must yield no faults. In the fourth, the double space
    /// leaves an empty name, reported as ''.
    /// </summary>
    [Theory]
    [InlineData("""{"hit leave": {"hen": "Hen Chicken", "bird": "*"}, "move": {"hen": "Hen", "car": "*"}}""")]
    [InlineData("""{"hit leave": {"hen": "Hen Chicken"}, "leave": {"bird": "Bird Hen"}}""", "'leave' of Hen")]
    [InlineData("""{"hit": {"hen": "*", "bird": "*"}}""", "'hit' of *")]
    [InlineData("""{"hit leave": {"hen": "Hen  Chicken Chiken"}}""", "''", "'Chiken'")]
    [InlineData("""{"hit left": {"hen": "Hen"}}""", "'left'")]
    [InlineData("""{"hit": {"hen": "Hen"}, "Hit": {"bird": "Hen"}}""", "'hit' of Hen")]
    public void ASlipInWhatElementsSayIsNamed(string table, params string[] slips) =>
        AssertNamed(slips, KindTables.CheckVoices(JsonNode.Parse(table)));

    [Fact]
    public void ASlipInWhatElementsAreMadeOfIsNamed() =>
        AssertNamed(["Nut", "'Bok'", "'*'", "colour of 'metal'"], KindTables.CheckMaterials(JsonNode.Parse(
            """{"wood": {"colour": "#C88A4A", "kinds": "Nut Log Bok *"}, "metal": {"colour": "#C9D3E", "kinds": "Bell Nut"}}""")));

    /// <summary>
    /// Replaces each fault by the first slip it contains, or keeps it whole if none fits, so
    /// surplus, missing and repeated faults all fail.
    /// </summary>
    private static void AssertNamed(string[] slips, IEnumerable<string> found) =>
        Assert.Equal(slips.Order(), found.Select(fault => slips.FirstOrDefault(fault.Contains) ?? fault).Order());
}
