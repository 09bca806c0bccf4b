/*
 * Starts the content tool as a process of its own with various switches, and checks its exit code
 * and that it wrote nothing.
 */
using System.Diagnostics;

namespace Noxa.Content.Tests;

/// <summary>What a developer types at the tool itself.</summary>
public sealed class ToolTests
{
    [Theory]
    [InlineData("levels --help", 0)]
    [InlineData("listen --help", 0)]
    [InlineData("sheet --columns=3 Cloud", 2)]
    public void A_switch_is_no_file_to_write_to(string typed, int exitCode)
    {
        // The tool works in a new, empty folder, so a file created from a misread switch shows up
        // there.
        var folder = Directory.CreateTempSubdirectory("quillmere-tool-");
        try
        {
            string[] arguments = [typeof(ContentCheck).Assembly.Location, .. typed.Split(' ')];
            using var tool = Process.Start(new ProcessStartInfo("dotnet", arguments) { WorkingDirectory = folder.FullName })!;
            tool.WaitForExit();
            Assert.Equal(exitCode, tool.ExitCode);
            Assert.Empty(folder.EnumerateFileSystemInfos());
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
