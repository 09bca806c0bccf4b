/*
 * Describes entries of the gold shop and turns them into JSON and back. ReadAll makes an entry for
 * each item and lets LoadDataFromJson fill it; a name that Read does not know throws a
 * FormatException, which ReadAll logs and turns into HasErrors. Users of the list should therefore
 * look at HasErrors before they rely on an entry.
 */
namespace Noxa.Backend.Events.OrvioShop;

/// <summary>What kind of offer an entry of the gold shop is.</summary>
public enum Type
{
    /// <summary>
    /// The names are what JSON holds, so renaming one breaks data already saved. The first is also
    /// the value of an entry whose type could not be read.
    /// </summary>
    Bundle,
    BundleWithItems,
    Normal,
    NormalWithItems,
    NormalAndItem,
    NormalWithBand,
    BundleWithItemsPink,
}

/// <summary>How much room an entry takes.</summary>
public enum Layout
{
    None,
    Long,
    Small,
}

/// <summary>An entry of the gold shop as the server lays it out.</summary>
public sealed class Template : IEquatable<Template>
{
    public GoldProductId GoldProductId;
    public Type Type;
    public Layout Layout;
    /// <summary>
    /// Stands only until loading gets this far: data without "headerKey" sets it to null.
    /// </summary>
    public TranslationKey? HeaderKey = new("popup.orvio_shop.beginner_header1");
    public TranslationKey? BandKey = new("");
    public bool Best;
    public bool Popular;
    public bool Pink;

    /// <summary>Reading it failed half-way.</summary>
    public bool HasErrors;

    /// <summary>Reads a list of entries. What cannot be read stays in it, marked, so that the others keep their places.</summary>
    public static List<Template> ReadAll(JsonNode list, string complaint)
    {
        var templates = new List<Template>();
        foreach (var item in list)
        {
            var template = new Template();
            try
            {
                template.LoadDataFromJson(item);
            }
            catch (FormatException error)
            {
                Logger.LogWarning(string.Format(System.Globalization.CultureInfo.InvariantCulture, complaint, error.Message));
                template.HasErrors = true;
            }
            templates.Add(template);
        }
        return templates;
    }

    public void LoadDataFromJson(JsonNode data)
    {
        // The order decides what a failed entry still holds. With an unknown type, the product is
        // set but the layout stays None and the flags false.
        GoldProductId = new GoldProductId(data["goldProductId"].AsInt);
        Type = Read<Type>(data["type"]);
        Layout = Read<Layout>(data["layout"]);
        HeaderKey = data["headerKey"].TextOrNone is { } header ? new TranslationKey(header) : null;
        (Best, Popular, Pink) = (data["best"].AsBool, data["popular"].AsBool, data["pink"].AsBool);
        BandKey = data["bandKey"].TextOrNone is { } band ? new TranslationKey(band) : null;
    }

    public JsonNode SaveDataToJson()
    {
        var json = JsonNode.NewObject(("goldProductId", GoldProductId.Id), ("type", Type.ToString()), ("layout", Layout.ToString()));
        // Optional keys are written only when set; a missing flag is meant to read as false.
        if (HeaderKey is not null) json.Add("headerKey", HeaderKey.Key);
        if (Best) json.Add("best", true);
        if (Popular) json.Add("popular", true);
        if (Pink) json.Add("pink", true);
        if (!string.IsNullOrEmpty(BandKey?.Key)) json.Add("bandKey", BandKey.Key);
        return json;
    }

    /// <summary>
    /// The band and the three flags do not count, so entries that differ only there are equal.
    /// </summary>
    public bool Equals(Template? other) =>
        other is not null && (GoldProductId, Type, Layout, HeaderKey) == (other.GoldProductId, other.Type, other.Layout, other.HeaderKey);

    public override bool Equals(object? obj) => Equals(obj as Template);

    /// <summary>
    /// Must use the same four fields as Equals. They can change, so an entry should not be altered
    /// while it is in a hash set.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(GoldProductId, Type, Layout, HeaderKey);

    private static T Read<T>(JsonNode name) where T : struct, Enum => EnumName.TryParse(name.TextOrNone, out T value)
        ? value
        : throw new FormatException($"There is no {typeof(T).Name} '{name.AsText}'.");
}
