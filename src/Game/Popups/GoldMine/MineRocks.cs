using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>The heap before the mine's entrance. However many levels hold dynamite, the last rock goes with the last of them.</summary>
public sealed class MineRocks : Component
{
    private const float BlastSeconds = 0.7f;

    /// <summary>In the order in which they go, and to which side.</summary>
    private static readonly (string Part, float Side)[] Heap = [("rock-1", 0.6f), ("rock-2", -1), ("rock-3", 1)];

    public Puppet Puppet = null!;

    /// <summary>How many are seen.</summary>
    public int Count { get; private set; }

    public static int Left(IGoldMine mine, int dynamites)
    {
        if (mine.CurrentState is GoldMineState.Uncovered or GoldMineState.Producing) return 0;
        return LeftAfter(dynamites, mine.LevelsWithDynamite.Count);
    }

    public static int LeftAfter(int dynamites, int total) =>
        total > 0 ? (int)MathF.Ceiling(Heap.Length * Math.Clamp(total - dynamites, 0, total) / (float)total) : Heap.Length;

    public void Show(int left)
    {
        Count = left;
        foreach (var (place, rock) in Heap.Index()) Puppet.FindPart(rock.Part)!.IsVisible = place >= Heap.Length - left;
    }

    public IEnumerator BlastDownTo(int left)
    {
        SoundController.Say(Sounds.RockBlast);
        Puppet.Play("active", 1);
        var (flying, reach) = (Heap[^Count..^left], Puppet.Area.Width);
        yield return new Pace().Over(BlastSeconds, way =>
        {
            foreach (var (id, side) in flying)
            {
                var rock = Puppet.FindPart(id)!;
                rock.Move = reach * new Vector2(side * way, 1.6f * way - way * way);
                (rock.Turn, rock.Scale, rock.Alpha) = (-side * 300 * way, new Vector2(1 - 0.6f * way), Math.Min(1, 3 * (1 - way)));
            }
        });
        Show(left);
    }
}
