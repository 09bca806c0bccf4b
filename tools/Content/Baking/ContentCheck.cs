/*
 * Prints the steps' remarks to standard output and their faults to standard error, then a count;
 * faults alone, not remarks, make the exit code 1.
 */
namespace Noxa.Content;

internal static class ContentCheck
{
    public static int Run(IContentStep[] steps)
    {
        foreach (string remark in steps.SelectMany(step => step.Remarks())) Console.WriteLine(remark);
        int count = 0;
        foreach (var fault in steps.SelectMany(step => step.Check()))
        {
            Console.Error.WriteLine(fault);
            count++;
        }
        Console.WriteLine(count == 0 ? "content: no faults" : $"content: {count} faults");
        return count == 0 ? 0 : 1;
    }
}
