/*
 * Checks the AMF0 and AMF3 readers and writers against bytes spelled out in hex, including
 * damaged, endless and self-containing data. Bytes turns the hex into an array and Read passes it
 * to the AMF3 reader.
 */
using AmfData;

namespace Noxa.Tests;

public class AmfTests
{
    /// <summary>
    /// Integers take seven bits a byte, so 81 00 is 1 * 128 + 0. From 268,435,456 on, and below
    /// zero, the writer uses a double, marked 05.
    /// </summary>
    [Theory]
    [InlineData("04 7F", 127)]
    [InlineData("04 81 00", 128)]
    [InlineData("04 FF 7F", 16_383)]
    [InlineData("04 81 80 00", 16_384)]
    [InlineData("04 80 C0 80 00", 2_097_152)]
    [InlineData("04 BF FF FF FF", 268_435_455)]
    [InlineData("05 41 B0 00 00 00 00 00 00", 268_435_456)]
    [InlineData("05 BF F0 00 00 00 00 00 00", -1)]
    public void NumbersHaveTheirBytes(string hex, int number)
    {
        Assert.Equal(Bytes(hex), CAmf3Helper.GetBytes(number));
        // 09 03 01 opens an array with one item and no named entries.
        Assert.Equal(number, ((CMixArray)Read("09 03 01" + hex)!).Int(0));
    }

    [Fact]
    public void TextsContainersAndTraitsAreNumberedApart()
    {
        // ["", "a", P{n: -1}, P{n: "a"}, the first P again, 2.5] with the named entry a = true.
        var all =
            (CMixArray)Read("09 0D 03 61 03 01  06 01  06 00  0A 13 03 50 03 6E 04 FF FF FF FF  0A 01 06 00  0A 02  05 4004000000000000")!;
        // The empty text takes no number, so 06 00 means "a". Dump shows the 29 bits unsigned, as
        // 536870911, where Int gives -1.
        Assert.Equal("""["","a",{"n":"536870911"},{"n":"a"},{"n":"536870911"},"2.5"]""", all.Dump().ToString());
        // 0A 02 refers to object 1: the array itself is 0 and the first P is 1.
        Assert.Same(all[2], all[4]);
        Assert.Equal((true, "P", -1, 2), (all["a"], all.Obj(3)!.ClassName, all.Obj(2)!.Int("n"), all.Int(5)));
        Assert.Equal(all.Dump().ToString(), ((CMixArray)CAmf3Helper.GetObject(CAmf3Helper.GetBytes(all))!).Dump().ToString());
    }

    /// <summary>
    /// References to nothing, values cut short, and lengths far beyond the data: 06 FF FF FF FF
    /// claims 268,435,455 bytes and brings one.
    /// </summary>
    [Theory]
    [InlineData("06 00")]
    [InlineData("0A 05")]
    [InlineData("05 40 04")]
    [InlineData("04 81")]
    [InlineData("06 FF FF FF FF 61")]
    [InlineData("09 FF FF FF FF 01")]
    [InlineData("0A FF FF FF F3 01")]
    public void DamagedDataFailsWithoutTakingMemory(string hex)
    {
        // The limit holds only if a claimed length is checked before memory is taken for it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.True(Record.Exception(() => Read(hex)) is EndOfStreamException or InvalidDataException);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void EndlessDataFailsLikeAnyOther()
    {
        // Nesting this deep must end in an exception that can be caught; a stack overflow would
        // end the whole process.
        Assert.Throws<InvalidDataException>(() => Read(string.Concat(Enumerable.Repeat("090301", 100_000))));
        Assert.Throws<InvalidDataException>(() => CAmf0Helper.GetObject(Bytes(string.Concat(Enumerable.Repeat("0A00000001", 100_000)))));

        // 0A 00 refers to object 0, so entry "a" is the object itself.
        var holdsItself = (CNameObjDict)Read("0A 0B 01 03 61 0A 00 01")!;
        Assert.Throws<InvalidDataException>(holdsItself.Dump);
        Assert.Throws<InvalidDataException>(() => CAmf3Helper.GetBytes(holdsItself));
        Assert.Throws<InvalidDataException>(() => CAmf0Helper.GetBytes(holdsItself));

        var doubling = new CMixArray(0);
        // Only 51 arrays, but written out they would unfold into 2^50 innermost ones, so a limit
        // on depth alone wouldn't stop Dump.
        for (int i = 0; i < 50; i++) doubling = new CMixArray(2) { [0] = doubling, [1] = doubling };
        Assert.Throws<InvalidDataException>(doubling.Dump);
    }

    [Fact]
    public void TheFirstVersionReadsWhatItWritesAndCanSwitchToTheThird()
    {
        var value = new CNameObjDict { ["a"] = 0.1f, ["b"] = new object?[] { true, null, "é" } };
        // The float 0.1f is written as the double nearest to 0.1, not widened to 0.10000000149.
        Assert.Equal(Bytes("03 000161 00 3FB999999999999A 000162 0A 00000003 0101 05 02 0002C3A9 0000 09"), CAmf0Helper.GetBytes(value));
        var read = (CNameObjDict)CAmf0Helper.GetObject(CAmf0Helper.GetBytes(value))!;
        Assert.Equal(0.1, read["a"]);
        Assert.Equal([true, null, "é"], (List<object?>)read["b"]!);
        // The count of 255 doesn't bind the reader, which stops at the end mark after one entry.
        // Marker 11 switches to AMF3 for the value 04 05.
        Assert.Equal(5, ((CNameObjDict)CAmf0Helper.GetObject(Bytes("08 000000FF 000161 11 0405 0000 09"))!).Int("a"));
        // A length of 65,535 is the most that two bytes hold; one character more needs the long
        // form, marked 12.
        Assert.Equal((2, 12), (CAmf0Helper.GetBytes(new string('a', 65_535))[0], CAmf0Helper.GetBytes(new string('a', 65_536))[0]));
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    private static object? Read(string hex) => CAmf3Helper.GetObject(Bytes(hex));
}
