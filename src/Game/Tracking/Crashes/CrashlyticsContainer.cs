using System.Text;

namespace Noxa;

/// <summary>The newest records of a history, as one text that stays shorter than its limit.</summary>
public sealed class CrashlyticsContainer(int sizeLimit)
{
    public const char LINE_SEPARATOR = '`';

    private readonly StringBuilder text = new();
    private readonly Queue<int> History = new();

    private static string Now => $"{Machine.Clock.UtcNow:t}";

    /// <summary>One long record, such as the list of all tutorials, may take half of the room: it must not wipe out all others.</summary>
    public void Add(string record)
    {
        if (record.Length > sizeLimit / 2) record = record[..(sizeLimit / 2)];
        while (text.Length + record.Length + 1 >= sizeLimit) text.Remove(0, History.Dequeue());
        History.Enqueue(record.Length + 1);
        text.Append(record).Append(LINE_SEPARATOR);
    }

    /// <returns>The whole text.</returns>
    public string AddWithTime(string record)
    {
        Add($"{Now} {record}");
        return ToString();
    }

    public void Clear()
    {
        text.Clear();
        History.Clear();
    }

    public override string ToString() => text.ToString();
}
