using System.ComponentModel;
using System.Diagnostics;

namespace Noxa;

public static class Utils
{
    /// <param name="Executed">False when the program could not be started at all.</param>
    public readonly record struct ExternalProcessResult(bool Executed, int ExitCode, string StdOut, string StdErr);

    /// <summary>Runs a program to its end, without a shell or a window, and catches what it writes.</summary>
    public static ExternalProcessResult RunExternalProcess(string program, string args, string? workingDirectory = null)
    {
        try
        {
            return Run(program, args, workingDirectory);
        }
        catch (Win32Exception)
        {
            const string ending = ".exe";
            bool tryEnding = OperatingSystem.IsWindows() && !program.EndsWith(ending, StringComparison.OrdinalIgnoreCase);
            return tryEnding ? RunExternalProcess(program + ending, args, workingDirectory) : new(false, 0, "", "");
        }
    }

    private static ExternalProcessResult Run(string program, string args, string? workingDirectory)
    {
        var start = new ProcessStartInfo(program, args)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        if (!string.IsNullOrEmpty(workingDirectory)) start.WorkingDirectory = workingDirectory;
        using var process = Process.Start(start)!;
        // Both streams at once: a program that fills the one that nobody reads would wait for ever.
        var errors = process.StandardError.ReadToEndAsync();
        string output = process.StandardOutput.ReadToEnd();
        string errorText = errors.GetAwaiter().GetResult();
        process.WaitForExit();
        return new(true, process.ExitCode, output, errorText);
    }
}
