/*
 * Tests how bonuses arise from matches and what they do once set off. Boards are drawn as text,
 * rows split by line breaks and cells by blanks, and Position counts columns, then rows, from the
 * top left. Lay puts a bonus on a cell and hands it back; Describe turns one into a line of text
 * to compare. Fields fire during CollectMatches, whereas the feathers and circles are first marked
 * with Activated, pick targets in UpdateBonuses, and leave the board in a later CollectMatches.
 */
using static Noxa.Switcher.BonusElement;

namespace Noxa.Switcher.Tests;

public class BonusTests
{
    /// <summary>The player has just moved the piece in the marked cell.</summary>
    public static TheoryData<string, string, Position, string> Shapes => new()
    {
        { "three leave nothing", "B B B", new(1, 0), "" },
        { "four in a row leave a field across", "R B B B B", new(2, 0), "StellarField (2,0) Vertical" },
        { "four in a column, too", "B\nB\nB\nB", new(0, 1), "StellarField (0,1) Horizontal" },
        { "five leave feathers", "B B B B B", new(2, 0), "ColorFeathers (2,0) Horizontal" },
        { "an L leaves a field along its arms", "R G B\nG R B\nB B B", new(2, 2), "StellarField (2,2) None, up, left" },
        { "a T leaves a field along its bar and its stem", "B B B\nR B G\nG B R", new(1, 0), "StellarField (1,0) Horizontal, down" },
    };

    /// <summary>
    /// The move swaps a cell with itself, so the drawing stays as it is while the board still
    /// learns which cell the player touched. The new bonus must land there: with "R B B B B" and
    /// (2,0) it is not put at an end of the four.
    /// </summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void Shapes_leave_bonuses(string rule, string drawn, Position swapped, string expected)
    {
        Assert.NotEmpty(rule);
        var board = TestBoard.From(drawn);
        board.MakeMove(swapped, swapped);
        board.CollectMatches();
        Assert.Equal(expected, string.Join("; ", board.StepData.CreatedBonuses.Select(created => Describe(created.Bonus))));
    }

    /// <summary>
    /// The lone B of column 1 falls from row 0 to row 2 in two of the three passes and completes
    /// four in a row, so the bonus belongs at (1,2), where it landed. No move is made, so this
    /// counts as a cascade, and with the setting off the same match must leave nothing.
    /// </summary>
    [Fact]
    public void Cascades_leave_bonuses_only_in_levels_that_say_so_where_the_pieces_fell_furthest()
    {
        foreach (bool everywhere in (bool[])[false, true])
        {
            var board = TestBoard.From("O B G O\nR . O R\nB . B B\nG P R G");
            board.SetAutoBonuses(everywhere);
            board.MovePillows();
            board.MovePillows();
            board.MovePillows();
            board.CollectMatches();
            Assert.Equal(
                everywhere ? "StellarField (1,2) Vertical" : "",
                string.Join("; ", board.StepData.CreatedBonuses.Select(created => Describe(created.Bonus))));
        }
    }

    /// <summary>
    /// The counts include repeats: the last case lists 30 entries on a board of 25 cells. They fit
    /// one entry more than the five cells of each line. At (0,0) two rows are on the board, 2 × 6 =
    /// 12; at (3,1) three columns give 18; at (4,3) three rows and two columns give 18 + 12 = 30.
    /// </summary>
    [Theory]
    [InlineData(BonusFullAxis.Horizontal, 0, 0, 12)]
    [InlineData(BonusFullAxis.Vertical, 3, 1, 18)]
    [InlineData(BonusFullAxis.Full, 4, 3, 30)]
    public void A_field_foretells_the_cells_that_it_gilds(BonusFullAxis axis, int x, int y, int listed)
    {
        var board = TestBoard.From("R G R G R\nG R G R G\nB B B G R\nG R G R G\nR G R G R");
        Lay(board, ElementType.StellarField, axis, new(x, y));
        var field = (StellarField)board.GetBonusAtPosition(new(x, y))!;
        var cells = StellarField.GetPositions(field, 5, 5);
        Assert.Equal(listed, cells.Count);

        board.ActivateAllBonuses();
        board.CollectMatches();

        // Except works on sets, so repeats do no harm, and it looks one way only: further gold,
        // such as that from the blue match, does not fail the test.
        Assert.Empty(cells.Except(board.StepData.GoldTileActivatedFields));
    }

    [Fact]
    public void A_field_lays_a_band_of_gold_and_goes()
    {
        var board = TestBoard.From(
            """
            R G R G R
            G R G R G
            B B B G R
            G R G R G
            R G R G R
            """);
        // The field lies under the blue match, which sets it off. Its band covers the rows above
        // and below as well, yet only the three matched pieces leave.
        Lay(board, ElementType.StellarField, BonusFullAxis.Horizontal, new(1, 2));

        board.CollectMatches();

        Assert.Equal(0, board.BonusCount);
        board.AssertBoard(
            """
            R G R G R
            G/GoldTile R/GoldTile G/GoldTile R/GoldTile G/GoldTile
            ./GoldTile ./GoldTile ./GoldTile G/GoldTile R/GoldTile
            G/GoldTile R/GoldTile G/GoldTile R/GoldTile G/GoldTile
            R G R G R
            """);
    }

    [Fact]
    public void A_strong_field_takes_the_pieces_and_sets_off_other_bonuses()
    {
        var board = TestBoard.From(
            """
            R G R G R G
            B B B R G R
            R G R G R G
            G R G R G R
            R G R G R G
            """);
        // The blue match fires the strong field, which empties and gilds rows 0 to 2. That reaches
        // the second field at (5,2), which is no part of the match. Being a plain one, it gilds
        // columns 4 and 5 down to the bottom but leaves the pieces in rows 3 and 4.
        Lay(board, ElementType.StrongStellarField, BonusFullAxis.Horizontal, new(0, 1));
        Lay(board, ElementType.StellarField, BonusFullAxis.Vertical, new(5, 2));

        board.CollectMatches();

        Assert.Equal(0, board.BonusCount);
        board.AssertBoard(
            """
            ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile
            ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile
            ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile ./GoldTile
            G R G R G/GoldTile R/GoldTile
            R G R G R/GoldTile G/GoldTile
            """);
    }

    /// <summary>
    /// A double field fires in steps 1 and 2, can be removed from the second on, and stays silent
    /// in step 3. With int.MaxValue as its limit the permanent one fires in each of the three steps
    /// and can never be removed.
    /// </summary>
    [Theory]
    [InlineData(ElementType.DoubleStellarField, 2)]
    [InlineData(ElementType.PermanentStellarField, int.MaxValue)]
    public void Some_fields_fire_again(ElementType type, int shots)
    {
        var board = TestBoard.From("R");
        var field = Lay(board, type, BonusFullAxis.Full, default);
        for (int shot = 1; shot <= 3; shot++)
        {
            // Sets up a step by hand, as if the only cell had been matched. Without a new step the
            // field would not fire again, which the second check below relies on.
            board.StepData.Reset();
            board.NewCollectionStep([]);
            board.StepData.MatchedPosition.Add(default);
            Assert.Equal(shot <= shots, board.CheckForBonusesToActivate());
            Assert.False(board.CheckForBonusesToActivate());
            Assert.Equal(shot >= shots, field.CanBeRemoved());
        }
    }

    /// <summary>Nine reds stand among others; feathers take them first as long as they are far enough from each other.</summary>
    [Fact]
    public void Feathers_prefer_what_the_level_needs_and_land_in_a_gilded_square()
    {
        var board = TestBoard.From(
            """
            B G O G O G O G R
            G O G O G O G O G
            O G O G O G O G O
            G O G O R O G O G
            O G O G O G O G O
            G O G O G O G O G
            R G O G O G O G R
            """);
        // The goal asks for five reds but the drawing holds four, at (8,0), (4,3), (0,6) and
        // (8,6). So the first four of the ten targets are red and the other six have to come from
        // other colours.
        board.Requirements = [new Requirement(ElementType.Pillow, ElementColor.Red, 5)];
        var feathers = Lay(board, ElementType.ColorFeathers, BonusFullAxis.None, default);
        feathers.Activated();

        Assert.True(board.UpdateBonuses());
        var flight = Assert.Single(board.StepData.ColorFeathersData);
        Assert.Equal(10, flight.Count());
        Assert.All(flight.Targets[..4], target => Assert.Equal(ElementColor.Red, target.Color));
        // The targets are already empty while the feathers are on their way, before anything is
        // collected.
        Assert.All(flight.Targets, target => Assert.Equal(ElementType.None, board.GetPillowAtPosition(target.Position)!.Type));

        board.CollectMatches();
        Assert.True(board.UpdateBonuses());
        // By now the data holds the landings, one for each target and in the same order. That is
        // why the flight was kept in a variable above.
        Assert.Equal(
            flight.Targets.Select(target => target.Position), board.StepData.ColorFeathersData.Select(landing => landing.Position));
        Assert.All(flight.Targets, target =>
            Assert.Equal(ElementType.GoldTile, board.GetPillowAtPosition(target.Position, GameBoard.BoardLayer.Tiles)!.Type));
        board.CollectMatches();
        Assert.Equal(0, board.BonusCount);
    }

    [Fact]
    public void Meteors_hit_a_cross_in_the_next_step_and_leave()
    {
        var board = TestBoard.From(
            """
            G O G O G
            O G O G O
            G O G O G
            O G O G O
            G O G O G
            """);
        // The checkerboard holds no match, so whatever disappears was hit by the meteors.
        Lay(board, ElementType.MeteorCircle, BonusFullAxis.None, default).Activated();

        Assert.True(board.UpdateBonuses());
        Assert.Equal(GameBoard.BoardState.Matching, board.State);
        // ToList keeps the targets apart from the step data, since they are needed after the next
        // CollectMatches.
        var targets = Assert.Single(board.StepData.MeteorCircleData).Targets.ToList();
        Assert.Equal(6, targets.Count);

        board.CollectMatches();
        Assert.All(targets, target => Assert.Equal(ElementType.None, board.GetPillowAtPosition(target.Position)!.Type));
        Assert.Equal(0, board.BonusCount);
    }

    [Fact]
    public void A_stellar_circle_fires_in_every_quarter_that_has_pieces()
    {
        var board = TestBoard.From("G O G O G\nO G O G O\n. . . . .\n. . . . .");
        Lay(board, ElementType.StellarCircle, BonusFullAxis.None, default).Activated();

        Assert.True(board.UpdateBonuses());
        var quarters = Assert.Single(board.StepData.StellarCircleData).Targets
            .Select(target => board.GetQuarterIndex(target.Position.x, target.Position.y));
        // The lower two rows are empty, so only quarters 0 and 1 offer pieces. The circle still
        // fires four times, and the last two shots go to quarter 0 instead of being dropped.
        Assert.Equal([0, 1, 0, 0], quarters);
        board.CollectMatches();
        Assert.Equal(0, board.BonusCount);
    }

    [Fact]
    public void A_magic_bowl_gives_a_field_for_each_match_and_goes()
    {
        var bowl = (MagicBowl)Element.Create(ElementType.MagicBowl, ElementColor.None, additionalParam: 2);
        var board = TestBoard.From("B B B\nR . R\nG R G");
        board.SpawnElement(bowl, new(1, 1));

        board.CollectMatches();
        // The match above the bowl has fed it once. The list of free pieces is refreshed before
        // the bowl picks a place for its field, and the field counts as a bonus after the
        // following CollectMatches. One match leaves the trigger count at 1 and the bowl in place.
        board.UpdateAvailablePillows(null, true);
        Assert.True(board.UpdateGeneratorBonus(bowl));
        board.CollectMatches();
        Assert.Equal((1, 1, false), (board.BonusCount, bowl.CurrentTriggerCount, bowl.CanBeRemoved()));
    }

    private static BonusElement Lay(GameBoard board, ElementType type, BonusFullAxis axis, Position position)
    {
        board.SpawnBonus(type, axis, position, default, true, -1, true);
        return board.GetBonusAtPosition(position)!;
    }

    /// <summary>
    /// Names the arms of a field only where its axis does not cover them already. A T with the axis
    /// Horizontal has left and right arms in its bar, so just ", down" is added; an L has the axis
    /// None and gets ", up, left". A bonus without a direction ends after its axis.
    /// </summary>
    private static string Describe(BonusElement bonus)
    {
        string text = $"{bonus.Type} {bonus.BoardPosition} {bonus.BonusAxis}";
        if (bonus is not StellarField field || bonus.Direction == default) return text;
        bool along(BonusFullAxis axis) => bonus.BonusAxis == axis;
        if (field.Top && !along(BonusFullAxis.Vertical)) text += ", up";
        if (field.Bottom && !along(BonusFullAxis.Vertical)) text += ", down";
        if (field.Left && !along(BonusFullAxis.Horizontal)) text += ", left";
        if (field.Right && !along(BonusFullAxis.Horizontal)) text += ", right";
        return text;
    }
}
