/*
 * Holds numbered values in an array whose size is set on creation and named ones in a dictionary
 * that grows as they are added. Amf3Reader fills both parts, and CAmf3Helper writes both.
 */
using Noxa;

namespace AmfData;

/// <summary>An array that may have named entries beside its numbered ones.</summary>
public sealed class CMixArray(int size)
{
    public object?[] Fixed { get; } = new object?[size];

    public int FixedLength => Fixed.Length;

    public OrderedDictionary<string, object?> Dynamic { get; } = [];

    public object? this[int position]
    {
        get => Fixed[position];
        set => Fixed[position] = value;
    }

    /// <summary>
    /// Reading a missing name throws, while setting one adds it.
    /// </summary>
    public object? this[string name]
    {
        get => Dynamic[name];
        set => Dynamic[name] = value;
    }

    public int Int(int position) => AmfValue.Int(this[position]);

    /// <summary>
    /// Null both for an empty place and for a value of another kind.
    /// </summary>
    public CNameObjDict? Obj(int position) => this[position] as CNameObjDict;

    public CMixArray? Ary(int position) => this[position] as CMixArray;

    /// <summary>For logs; without the named entries.</summary>
    public JsonNode Dump() => AmfValue.Dump(this);

    public override string ToString() => $"CMixArray[{FixedLength}+{Dynamic.Count}]";
}
