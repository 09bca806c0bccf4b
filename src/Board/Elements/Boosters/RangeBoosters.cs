namespace Noxa.Switcher;

/// <summary>Hits the five by five cells around itself.</summary>
public sealed class BombBooster : OnBoardBooster
{
    public override BoosterType GetBoosterType() => BoosterType.Bomb;

    public static List<Position> GetRange(Position center, List<Position> result) => BoosterRange.Square(center, 2, result);
}

/// <summary>Hits the three by three cells around itself.</summary>
public sealed class DynamiteBooster : OnBoardBooster
{
    public override BoosterType GetBoosterType() => BoosterType.Dynamite;

    public static List<Position> GetRange(Position center, List<Position> result) => BoosterRange.Square(center, 1, result);
}

/// <summary>Hits its row and its column.</summary>
public sealed class MagicTornadoBooster : OnBoardBooster
{
    public override BoosterType GetBoosterType() => BoosterType.MagicTornado;

    public static List<Position> GetRange(Position center, int width, int height, List<Position> result)
    {
        result.Clear();
        for (int x = 0; x < width; x++) result.Add(new(x, center.y));
        for (int y = 0; y < height; y++)
            if (y != center.y) result.Add(new(center.x, y));
        return result;
    }
}

/// <summary>Hits the whole board.</summary>
public sealed class StarBallBooster : OnBoardBooster
{
    public override BoosterType GetBoosterType() => BoosterType.StarBall;

    public static List<Position> GetRange(int width, int height, List<Position> result)
    {
        result.Clear();
        for (int x = 0; x < width; x++)
            for (int y = 0; y < height; y++) result.Add(new(x, y));
        return result;
    }
}

/// <summary>The cells that boosters hit, also beyond the edge of the board: nothing stands there.</summary>
file static class BoosterRange
{
    public static List<Position> Square(Position center, int radius, List<Position> result)
    {
        result.Clear();
        for (int x = center.x - radius; x <= center.x + radius; x++)
            for (int y = center.y - radius; y <= center.y + radius; y++) result.Add(new(x, y));
        return result;
    }
}
