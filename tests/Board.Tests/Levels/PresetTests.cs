/*
 * Checks the way of a level from its JSON text to a preset and back, and the checks that refuse a
 * level. PresetParser reads the board and RequirementsParser the goals from the same text;
 * DumpToJson writes both again. LevelCheck.Require throws for a level that can't be set up, while
 * LevelCheck.Problems lists what is wrong, with or without goals handed in. The later tests build
 * their presets by hand from Empty and expect one exact problem or none.
 */
namespace Noxa.Switcher.Tests;

public class PresetTests
{
    /// <summary>
    /// A level of 9 × 9 cells, so "tiles" holds 81 numbers, row by row. An entity begins with its
    /// row, cell, colour and kind: [2,4,0,10] lies in row 2, cell 4. In each goal here the last
    /// number is the amount. The entities are not in row order, which matters for the comparison
    /// after writing.
    /// </summary>
    private const string Example = """
        {"colors":4,"cols":9,"rows":9,
        "tiles":[2,0,0,0,0,0,0,0,2, 0,0,0,0,0,0,0,0,0, 0,0,0,0,0,0,0,0,0,
         0,0,0,10,10,10,0,0,0, 0,0,0,10,10,10,0,0,0, 0,0,0,10,10,10,0,0,0,
         0,0,0,0,0,0,0,0,0, 0,0,0,0,0,0,0,0,0, 2,0,0,0,0,0,0,0,2],
        "entities":[[2,4,0,10],[6,4,0,10],[0,2,1,1],[0,3,-1,1]],
        "lockers":[[7,2,20],[7,6,20]],
        "bonuses":[[4,1,1,0,1,0,0]],
        "drops":[[20,12]],
        "gatherers":[[7,1,1,0,20],[10,-1,0,0,9],[-1,-1,0,20,4],[-1,10,0,0,2]]}
        """;

    // What the file holds for one entry, and how it reads and is written again.
    [Theory]
    [InlineData("entities", "[2,3,4,1]")]
    [InlineData("entities", "[0,0,-1,1]")]
    [InlineData("entities", "[0,0,0,82,[5]]")]
    [InlineData("entities", "[0,0,0,40,[6],5]")]
    [InlineData("entities", "[0,0,0,100,[4]]")]
    [InlineData("entities", "[0,0,0,101]")]
    [InlineData("entities", "[0,0,0,48,10,[-1,1,2,-1,-1]]")]
    [InlineData("entities", "[0,0,0,48,0,[5,-1,0,20,-1]]")]
    [InlineData("entities", "[0,0,0,48,3,[-1,-1,0,-1,2]]")]
    [InlineData("lockers", "[1,1,20]")]
    [InlineData("lockers", "[1,1,20,3]")]
    [InlineData("lockers", "[1,1,32,[4]]")]
    [InlineData("switchers", "[1,1,2,0,7]")]
    [InlineData("chains", """{"elements":[[0,0,1,81,1,1],[1,0,1,81,3,1]],"step":3}""")]
    [InlineData("bonuses", "[0,0,1,0,1,0,0]")]
    [InlineData("bonuses", "[0,0,1,1,0,1,4]")]
    [InlineData("bonuses", "[0,0,1,0,0,0,0]")]
    [InlineData("bonuses", "[0,0,1,1,1,1,1]")]
    [InlineData("drops", "[20,4]")]
    [InlineData("drops", "[-1,1,3,0,0,5]")]
    [InlineData("drops", "[-1,99,0,0,2,6]")]
    [InlineData("drops", "[-1,99,-1,5,0,6]")]
    public void EntriesSurviveReadingAndWriting(string list, string entry)
    {
        // The list holds just this one entry, so index 0 below is its written form. The comparison
        // is by text: optional numbers at the end must neither vanish nor appear, as with
        // "[1,1,20]" and "[1,1,20,3]".
        var preset = PresetParser.Parse($$"""{"{{list}}":[{{entry}}]}""", 0, false);
        Assert.Equal(entry, JsonNode.Parse(PresetParser.DumpToJson(preset, null))[list][0].ToString());
    }

    [Fact]
    public void AWholeLevelSurvivesReadingAndWriting()
    {
        var preset = PresetParser.Parse(Example, 0, false);
        Assert.Empty(LevelCheck.Problems(preset));
        string written = PresetParser.DumpToJson(preset, RequirementsParser.Parse(Example, 0, false));
        // Written text that is read and written again must come out the same, so the first writing
        // has already settled order and form.
        Assert.Equal(written, PresetParser.DumpToJson(PresetParser.Parse(written, 0, false), RequirementsParser.Parse(written, 0, false)));
        // Entities are left out because writing sorts them by cell, so their order differs from
        // the example's.
        foreach (var (key, value) in JsonNode.Parse(Example).Members)
            if (key != "entities") Assert.Equal(value.ToString(), JsonNode.Parse(written)[key].ToString());
    }

    [Fact]
    public void WhatSharesACellKeepsItsOrder()
    {
        var preset = Empty(side: 9);
        // The 30 penguins come first, then 30 igloos on the same cells. A step of 7 through the 81
        // cells meets no cell twice and leaves them out of order: i = 2 gives 14, the cell (5, 1),
        // and i = 12 gives 84, the cell (3, 0).
        foreach (var type in new[] { ElementType.Penguin, ElementType.Igloo })
            for (int i = 0; i < 30; i++) preset.Elements.Add(new PresetElement(new(i * 7 % 9, i * 7 / 9 % 9), type, ElementColor.None));
        // Called for its side effect: it sorts preset.Elements in place. The sort has to be
        // stable, or a penguin and the igloo on its cell could change places; List.Sort doesn't
        // promise that.
        PresetParser.DumpToJson(preset, null);
        Assert.Equal(
            Enumerable.Repeat((ElementType.Penguin, ElementType.Igloo), 30),
            preset.Elements.Chunk(2).Select(pair => (pair[0].Type, pair[1].Type)));
    }

    [Fact]
    public void GoalsFollowTheColoursOfTheirLevel()
    {
        // Both parsers get the same 77 and true, so they must mix the colours alike. The third
        // entity [0,2,1,1] and the first goal [7,1,1,0,20] both hold colour 1 in the text and have
        // to end up with the same colour.
        var preset = PresetParser.Parse(Example, 77, true);
        var goals = RequirementsParser.Parse(Example, 77, true)!;
        Assert.Equal(preset.Elements[2].Color, goals[0].Color);
        // Without this the test could pass with colours that were not mixed at all.
        Assert.NotEqual(PresetParser.GenerateDefaultColorMapping(), preset.ColorMapping);
        Assert.Equal(
            [(ElementType.Pillow, 20), (ElementType.Grass, 9), (ElementType.Diamond, 4), (ElementType.Moon, 2)],
            goals.Select(goal => (goal.Type, goal.Amount)));
        // A text without goals gives null, not an empty list.
        Assert.Null(RequirementsParser.Parse("{}", 0, false));
    }

    /// <summary>
    /// Parsing itself fails here, before any check of the level, and the whole message is compared,
    /// so the wording and the number in it are fixed.
    /// </summary>
    [Theory]
    [InlineData("""{"lockers":[[0,0,999]]}""", "Locker: 999 is not implemented")]
    [InlineData("""{"switchers":[[0,0,9,0,0]]}""", "Switcher: 9 is not implemented")]
    [InlineData("""{"collectors":[[0,0,5,7,0]]}""", "Color: 7 is not implemented")]
    [InlineData("""{"bonuses":[[0,0,1,1,1,1,3]]}""", "Bonus: 3 is not implemented")]
    public void UnknownNumbersAreNamed(string data, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => PresetParser.Parse(data, 0, false)).Message);

    /// <summary>
    /// These numbers are known to the parser, but they name something that can't be a goal, so
    /// reading the goals throws.
    /// </summary>
    [Theory]
    [InlineData("[-1,-1,0,7,5]", "Element:Goose is not implemented!")]
    [InlineData("[-1,-1,0,0,3,5]", "Switcher id:3 is not implemented!")]
    public void GoalsThatNobodyCanCollectAreRefused(string goal, string message) =>
        Assert.Equal(
            message, Assert.Throws<FormatException>(() => RequirementsParser.Parse($$"""{"gatherers":[{{goal}}]}""", 0, false)).Message);

    /// <summary>
    /// Each level breaks one rule of the set-up. The text counts rows and cells from 0 and the
    /// messages from 1: the entity [0,2,1,1] on a board two cells wide is reported at row 1, cell
    /// 3. Only a part of the message is compared. Parse runs inside the same lambda, so a
    /// FormatException from reading would be caught here too.
    /// </summary>
    [Theory]
    [InlineData("""{"cols":999999,"rows":999999}""", "each side must have")]
    [InlineData("""{"colors":4,"cols":2,"rows":2,"tiles":[0,0,0]}""", "3 cells for 2 × 2")]
    [InlineData("""{"colors":4,"cols":2,"rows":1,"tiles":[0,100]}""", "a track needs")]
    [InlineData("""{"colors":4,"cols":2,"rows":1,"tiles":[0,0],"entities":[[0,2,1,1]]}""", "entities at row 1, cell 3: lies beside")]
    [InlineData("""{"colors":4,"cols":2,"rows":1,"tiles":[0,0],"entities":[[0,1,1,123456]]}""", "no element 123456")]
    [InlineData("""{"colors":4,"cols":2,"rows":1,"tiles":[0,0],"entities":[[0,0,0,285]]}""", "juts over the edge")]
    [InlineData("""{"colors":4,"cols":2,"rows":1,"tiles":[0,2],"switchers":[[0,1,2,0,0]]}""", "no cell to cover")]
    [InlineData(
        """{"colors":4,"cols":1,"rows":2,"tiles":[0,0],"entities":[[1,0,0,38]],"lockers":[[0,0,1]]}""",
        "lockers at row 1, cell 1: a string runs through")]
    [InlineData(
        """{"colors":4,"cols":1,"rows":2,"tiles":[0,0],"entities":[[1,0,0,38]],"switchers":[[0,0,20,0,1]]}""",
        "through this Climber")]
    [InlineData(
        """{"colors":4,"cols":3,"rows":2,"tiles":[0,0,0,0,0,0],"entities":[[1,0,0,73],[0,1,0,124],[1,2,0,39]]}""",
        "through this Djinn")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"chains":[{"step":1,"elements":[]}]}""", "has no elements")]
    [InlineData(
        """{"colors":4,"cols":1,"rows":1,"tiles":[0],"chains":[{"step":1,"elements":[[0,0,0,10,1,1]]}]}""",
        "Moon is no part of a chain")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"drops":[[0,208,0,0,0,1]]}""", "Ball can't fall in")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"drops":[[0,277,0,0,0,1]]}""", "Compass can't fall in")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"drops":[[0,89,0,0,0,1]]}""", "LaserSwitch can't fall in")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"drops":[[40,1]]}""", "Aquarium can't fall in")]
    [InlineData("""{"colors":4,"cols":1,"rows":1,"tiles":[0],"drops":[[0,1,2,0,0,1]]}""", "brings no colour")]
    [InlineData(
        """{"colors":4,"cols":1,"rows":2,"tiles":[0,0],"entities":[[0,0,0,124]],"switchers":[[1,0,24,0,1]]}""",
        "Lychee would carry off a part of the Djinn")]
    public void ALevelThatCannotBeSetUpSaysWhereAndWhy(string data, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => LevelCheck.Require(PresetParser.Parse(data, 0, false))).Message);

    /// <summary>
    /// These levels can be set up but not won, so they are listed as problems. In the tiles 0,0,0 /
    /// 0,2,2 / 0,0,0 the last cell has closed cells above it and diagonally above it, so nothing
    /// reaches row 3, cell 3; its left neighbour can still be filled from the open cell at the left
    /// edge. In the Grass case the cell has a hole to its right and only one cell below, too little
    /// for a line of three.
    /// </summary>
    [Theory]
    [InlineData(
        """{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0],"entities":[[0,0,0,10]],"gatherers":[[-1,10,0,0,2]]}""",
        "asks for 2 of Moon, but there are 1")]
    [InlineData(
        """{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0],"entities":[[0,0,0,107,2]],"gatherers":[[-1,108,0,0,3]]}""",
        "asks for 3 of Chicken, but there are 2")]
    [InlineData(
        """{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0],"drops":[[20,9]],"gatherers":[[7,1,1,0,9]]}""",
        "Diamond falls in only until")]
    [InlineData(
        """{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0],"drops":[[-1,69,-1,0,0,9]]}""", "Hamster collects nothing")]
    [InlineData(
        """{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0],"drops":[[-1,2,0,0,0,9]]}""", "ColorPhoto is matched by its colour")]
    [InlineData("""{"colors":5,"cols":3,"rows":3,"tiles":[0,0,0,0,2,2,0,0,0]}""", "tiles at row 3, cell 3: no piece can fall into it")]
    [InlineData(
        """{"colors":5,"cols":4,"rows":2,"tiles":[10,2,0,0,0,2,0,0],"gatherers":[[10,-1,0,0,1]]}""",
        "tiles at row 1, cell 1: no match fits on this Grass")]
    [InlineData(
        """{"colors":5,"cols":3,"rows":2,"tiles":[0,0,0,0,0,0],"entities":[[0,0,1,1],[0,1,1,1],[0,2,1,1]]}""",
        "begins with a match; give its fixed pieces")]
    [InlineData("""{"colors":1,"cols":3,"rows":3,"tiles":[0,0,0,0,0,0,0,0,0]}""", "begins with a match; let more colours fall in")]
    public void ALevelThatNobodyCouldWinSaysWhereAndWhy(string data, string message) =>
        Assert.Contains(LevelCheck.Problems(data), problem => problem.ToString().Contains(message));

    /// <summary>
    /// The board holds a single piece of the kind and the goal asks for one, so the amount is never
    /// the trouble: the goal fails because the kind can't be collected as such or lacks its
    /// counterpart.
    /// </summary>
    [Theory]
    [InlineData(ElementType.BeeNest, "nobody can collect")]
    [InlineData(ElementType.Seal, "leaves as SealWithBall")]
    [InlineData(ElementType.FuturisticPanel, "needs FuturisticDoor")]
    [InlineData(ElementType.Firefly, "needs FireflyJar")]
    [InlineData(ElementType.Helicopter, "needs Battery")]
    [InlineData(ElementType.DonutMonster, "needs Donut")]
    public void AGoalThatNothingLeadsToIsNamed(ElementType kind, string message)
    {
        var preset = Empty();
        preset.Elements.Add(new PresetElement(default, kind, ElementColor.None, 1, Direction.Right));
        // Assert.Single also fails when a second problem is named, so the slip must not bring
        // others along.
        Assert.Contains(message, Assert.Single(LevelCheck.Problems(preset, [new Requirement(kind, ElementColor.None, 1)])).Text);
    }

    /// <summary>Each entry is a row, a cell, a kind, a colour, a number and a direction; "None" is a hole.</summary>
    [Theory]
    [InlineData("4 4 Moon, 4 4 Rock 0 1", ElementType.Moon, 1, "Rock needs Pick")]
    [InlineData("4 4 Moon, 6 4 Moon, 4 4 Rock 0 1, 6 4 Rock 0 1, 0 0 Pick", ElementType.Moon, 2, "takes 2 of Pick, but there are 1")]
    [InlineData("4 4 Moon, 6 4 Moon, 4 4 Rock 0 1, 6 4 Rock 0 1, 0 0 Pick", ElementType.Moon, 1, null)]
    [InlineData("4 4 Moon, 4 4 MagicKeyLocker 4, 0 0 MagicKey 1 1", ElementType.Moon, 1, "MagicKeyLocker needs Red MagicKey")]
    [InlineData("4 4 Moon, 4 4 MagicKeyLocker 4, 0 0 MagicKey 4 1", ElementType.Moon, 1, null)]
    [InlineData("4 4 Moon, 4 4 Rock 0 1, 6 4 Pick, 6 4 Rock 0 1", ElementType.Moon, 1, "Rock and Pick wait for each other")]
    [InlineData("4 4 Log, 6 4 Log, 0 0 Hatchet", ElementType.Log, 2, "takes 2 of Hatchet, but there are 1")]
    [InlineData("4 4 Log, 6 4 Log, 0 0 Hatchet", ElementType.LogCutted, 4, "there are 2 at most")]
    [InlineData("2 2 Dragon, 2 3 Dragon, 0 0 DragonCracker", ElementType.Dragon, 1, "takes 2 of DragonCracker, but there are 1")]
    [InlineData("4 4 PizzaSlice", ElementType.PizzaSlice, 5, "there are 4 at most")]
    [InlineData("4 4 IceCreamMachine, 0 0 IceCreamMilk", ElementType.IceCream, 1, "there are 0 at most")]
    [InlineData("4 4 LocomotiveWagon", ElementType.LocomotiveWagon, 1, "nobody can collect")]
    [InlineData("7 4 Sheepfold 0 2", ElementType.Sheepfold, 1, "has no room for all that it lets out")]
    [InlineData("0 4 PinballMachine", ElementType.PinballMachine, 1, "has no room for all that it lets out")]
    [InlineData("0 4 HoneyPot 0 2", ElementType.HoneyPot, 1, "gets no honey there")]
    [InlineData("4 4 Laser 4 0 Left, 6 6 LaserSwitch 4", ElementType.Laser, 1, "has no Laser of its colour that faces it")]
    [InlineData("4 4 Laser 4 0 Left, 4 1 Laser 4 0 Right, 6 6 LaserSwitch 4", ElementType.Laser, 2, null)]
    [InlineData("4 0 OilRobot, 4 3 OilBarrel, 4 5 OilBarrel, 4 8 OilRobot 0 0 Left", ElementType.OilRobot, 2, null)]
    [InlineData("5 1 Yoyo", ElementType.Yoyo, 1, null)]
    [InlineData("5 1 Yoyo, 3 0 None, 3 2 None", ElementType.Yoyo, 1, "Yoyo at row 6, cell 2 is cut off from new pieces")]
    [InlineData("4 4 Cat, 4 1 WoolBall", ElementType.Cat, 1, null)]
    [InlineData("4 4 Cat, 6 1 WoolBall", ElementType.Cat, 1, "no WoolBall rolls to it")]
    [InlineData("4 4 Gorilla, 0 0 Building", ElementType.Gorilla, 1, null)]
    [InlineData("4 4 Gorilla", ElementType.Gorilla, 1, "there is no Building")]
    [InlineData("4 4 Bird, 4 4 MagicKeyLocker 4, 0 0 MagicKey 4 1", ElementType.Bird, 1, null)]
    public void EverydaySlipsAreNamed(string entries, ElementType goal, int amount, string? message)
    {
        // Entries use rows and cells up to 8, and the tile index below multiplies by 9, so the
        // side has to stay 9.
        var preset = Empty(side: 9);
        foreach (string[] words in entries.Split(", ").Select(entry => entry.Split(' ')))
        {
            // The row is written first, but Position takes x first, so the two words change
            // places.
            var (type, place) = (Enum.Parse<ElementType>(words[2]), new Position(int.Parse(words[1]), int.Parse(words[0])));
            // Words left out at the end fall back to number 0, direction Right and colour 0: "4 4
            // Rock 0 1" is a Rock in row 4, cell 4, without a colour, with number 1, facing right.
            int param = int.Parse(words.ElementAtOrDefault(4) ?? "0");
            var direction = Enum.Parse<Direction>(words.ElementAtOrDefault(5) ?? "Right");
            var color = (ElementColor)int.Parse(words.ElementAtOrDefault(3) ?? "0");
            // A hole is no element but a state of its tile. Tiles lie row by row, so "3 2 None"
            // closes index 2 + 3 * 9 = 29.
            if (type == ElementType.None) preset.Tiles[place.x + place.y * 9].CellState = GameBoard.CellState.Blocked;
            else if (type == ElementType.Dragon) AddToChain(new(default, default, place, type, color, 1));
            else ListFor(type).Add(new PresetElement(place, type, color, param, direction));
        }
        // The level is checked once without goals and once with the goal, and the results are
        // joined. A slip has to show up exactly once in both together; if both checks named it,
        // Assert.Single would fail.
        var problems = LevelCheck.Problems(preset).Concat(LevelCheck.Problems(preset, [new Requirement(goal, ElementColor.None, amount)]));
        if (message is null) Assert.Empty(problems);
        else Assert.Contains(message, Assert.Single(problems).Text);

        // A preset keeps covers and honey pots in lists of their own, and a piece in the wrong
        // list would not be set up as what it is.
        List<PresetElement> ListFor(ElementType type) =>
            PresetParser.IsSwitcherType(type) ? preset.Switchers : type == ElementType.HoneyPot ? preset.Experiments : preset.Elements;

        void AddToChain(PresetChain part)
        {
            // The first part opens the chain and later ones join it, so all the dragons of a case
            // form one chain. That is why two parts take two crackers.
            if (preset.Chains.Count == 0) preset.Chains.Add([]);
            preset.Chains[0].Add(part);
        }
    }

    /// <summary>A fish takes one of the aquariums, and a yoyo that was in it is gone.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ALevelIsRefusedWithEverySeedOrWithNone(int aquariums, bool isRefused)
    {
        // The hamster at (0, 0) stands in the way of the string from the yoyo at (0, 2), and the
        // first aquarium covers that yoyo. With one aquarium the fish must take it and the yoyo is
        // gone. With two, the fish may take the other one, so the level is refused even for seeds
        // where it would go well.
        var preset = Empty();
        preset.Collectors.Add(new PresetElement(default, ElementType.Hamster, ElementColor.None));
        preset.Elements.Add(new PresetElement(new(0, 2), ElementType.Yoyo, ElementColor.None));
        for (int x = 0; x < aquariums; x++) preset.Cages.Add(new PresetElement(new(x, 2), ElementType.Aquarium, ElementColor.None));
        // The loop counts in the preset's own Seed, so the same preset is checked with seeds 0 to
        // 9 and the answer must not change between them.
        for (preset.Seed = 0; preset.Seed < 10; preset.Seed++)
            Assert.Equal(isRefused, LevelCheck.Problems(preset).Any(problem => problem.ToString().Contains("runs through this Hamster")));
    }

    [Fact]
    public void CoversThatNobodyCanOpenAreNamed()
    {
        var preset = Empty();
        preset.Elements.Add(new PresetElement(default, ElementType.FrozenStar, ElementColor.Red));
        preset.Switchers.Add(new PresetElement(default, ElementType.FrozenStarLocker, ElementColor.Red));
        preset.Elements.Add(new PresetElement(new(1, 1), ElementType.Moon, ElementColor.None));
        preset.Cages.Add(new PresetElement(new(1, 1), ElementType.Box, ElementColor.None));
        // The order counts: switchers are reported before lockers. Cages appear under "lockers",
        // their name in the JSON, and (1, 1) reads as row 2, cell 2.
        Assert.Equal(
            ["switchers at row 1, cell 1: this FrozenStarLocker covers a key that opens it; move one of them",
             "lockers at row 2, cell 2: this Box opens only when its piece is matched; put it on a piece"],
            LevelCheck.Problems(preset).Select(problem => $"{problem}"));
    }

    /// <summary>
    /// A square board of open cells with five colours and nothing on it. There must be side * side
    /// tiles, row by row, as tests reach them by x + y * side.
    /// </summary>
    private static Preset Empty(int side = 3)
    {
        var preset = new Preset { Colors = 5, Columns = side, Rows = side };
        for (int i = 0; i < side * side; i++) preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
        return preset;
    }
}
