using System.Text.Json;

namespace Noxa.Server;

/// <summary>Holds the ledger as it was after the last call that went well: in memory, and in a folder if there is one.</summary>
internal sealed class Vault : IDisposable
{
    private readonly string? path;
    private readonly FileStream? claim;
    private byte[] kept = "{}"u8.ToArray();

    /// <exception cref="IOException">Another server uses the folder.</exception>
    public Vault(string? folder)
    {
        if (folder is null) return;
        Directory.CreateDirectory(folder);
        claim = File.Open(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        path = Path.Combine(folder, "ledger.json");
        if (File.Exists(path)) kept = File.ReadAllBytes(path);
    }

    public Ledger Read() => JsonSerializer.Deserialize<Ledger>(kept, Formats.Wire) ?? throw new JsonException($"{path} holds no ledger.");

    public void Keep(Ledger ledger)
    {
        byte[] bytes = JsonSerializer.SerializeToUtf8Bytes(ledger, Formats.Wire);
        if (bytes.AsSpan().SequenceEqual(kept)) return;
        if (path is not null && Machine.Disk.Replace(path, bytes, toDisk: true) != bytes.Length)
            throw new IOException($"{path} was cut short.");
        kept = bytes;
    }

    public void Dispose() => claim?.Dispose();
}
