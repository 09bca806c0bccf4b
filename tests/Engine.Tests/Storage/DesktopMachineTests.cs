/*
 * Checks that the desktop folders and the device id hold from one DesktopApplication to the next.
 * The product name carries a fresh Guid, so a test run works in folders of its own.
 */
using Noxa.Engine;

namespace Noxa.Tests.Storage;

public sealed class DesktopMachineTests : IDisposable
{
    private readonly string product = $"Quillmere test {Guid.NewGuid():N}";

    public DesktopMachineTests() => RunState.Clear();

    public void Dispose()
    {
        // The path comes from Machine.Folders, so the folder is deleted before the state is
        // cleared.
        if (Directory.Exists(Machine.Folders.PersistentData)) Directory.Delete(Machine.Folders.PersistentData, recursive: true);
        RunState.Clear();
    }

    [Fact]
    public void AMachineIsKnownAgainInTheNextRun()
    {
        Machine.Folders = new DesktopFolders(product);
        Assert.NotEqual(Machine.Folders.PersistentData, Machine.Folders.TemporaryCache);
        Assert.True(Path.IsPathFullyQualified(Machine.Folders.PersistentData));
        string id = new DesktopApplication().DeviceId;
        Assert.Equal(32, id.Length);
        Assert.Equal(id, new DesktopApplication().DeviceId);
        // A power cut takes the new name, but not the bytes.
        string file = Path.Combine(Machine.Folders.PersistentData, "device-id");
        // Now only "device-id.t" is left, and the same id must be recovered from it rather than a
        // new one made.
        File.Move(file, file + ".t");
        Assert.Equal(id, new DesktopApplication().DeviceId);
        // Also where no language is set: it must not fail.
        Assert.True(new DesktopApplication().SystemLanguage is null or { Length: 2 or 3 });
    }
}
