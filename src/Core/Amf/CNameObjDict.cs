using Noxa;

namespace AmfData;

/// <summary>An object's members in their order. Asking for one that is missing fails.</summary>
public sealed class CNameObjDict(string className = "") : OrderedDictionary<string, object?>
{
    /// <summary>Empty for an object without a class.</summary>
    public string ClassName => className;

    public string Str(string name) => AmfValue.Text(this[name]);

    public int Int(string name) => AmfValue.Int(this[name]);

    public CNameObjDict? Obj(string name) => this[name] as CNameObjDict;

    public CMixArray? Ary(string name) => this[name] as CMixArray;

    /// <summary>For logs.</summary>
    public JsonNode Dump() => AmfValue.Dump(this);

    public override string ToString() => $"CNameObjDict[{Count}]";
}
