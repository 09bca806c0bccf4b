namespace Noxa.Engine;

/// <summary>A fault in a motion file; the message names the file, the line and the remedy.</summary>
public sealed class MotionException(string file, int line, string fault) : Exception($"{file}: line {line}: {fault}")
{
    /// <summary>Line and remedy, without the file.</summary>
    public string Fault => $"line {line}: {fault}";
}
