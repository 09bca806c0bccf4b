namespace Noxa.Backend;

/// <summary>Gold, what it buys, and what the player owns.</summary>
public sealed partial class ApiSession
{
    private const string HashField = "hash";

    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Buy(itemId, amount, Level.Invalid, false, null, null, responseDelegate);

    public long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate) => SendOrder(WriteOrder(itemId, amount, level, isNightmare, source, popup), responseDelegate);

    /// <summary>The server hears where a purchase was made only when all of that is known.</summary>
    public JsonNode WriteOrder(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup)
    {
        (string, string?)[] place = level.IsValid() && source is not null && popup is not null
            ? [("level", level.ToString()), ("nightmare", Flag(isNightmare)), ("source", source), .. Given("popup", popup)]
            : [];
        var order = JsonNode.NewObject((HashField, HashGenerator.GetNextHash()));
        foreach (var (name, value) in Item(itemId, amount).Concat(place)) order[name] = value;
        return order;
    }

    /// <summary>A failed call leaves it open whether the server has sold.</summary>
    public long SendOrder(JsonNode order, ResponseDelegate? responseDelegate) => Send(
        "api/buy", order.Members.Where(member => member.Key != HashField).Select(member => (member.Key, member.Value.TextOrNone)),
        new Call(responseDelegate)
        {
            Hash = order[HashField].AsText,
            IsBooked = true,
            OnAnswer = answer => answer["status"].AsBool ? Result.Finished : Result.Failed,
            OnFailure = () => Result.NoResponse,
        });

    public long BuyItem(GoldProductId itemId, string price, string currency, string? code, BuyItemResponseDelegate? responseDelegate)
    {
        string codeName = AppPlatform switch { "android" => "gpsCode", "ios" => "apsCode", _ => "code" };
        string? error = null;
        Call? call = null;
        call = new Call(responseDelegate, (id, result) => responseDelegate!(id, result, error is null ? null : call!.Hash, error))
        {
            IsBooked = true,
            OnAnswer = answer =>
            {
                error = answer["error"].AsText is { Length: > 0 } refusal ? refusal : null;
                return Result.Finished;
            },
        };
        return Send("api/buyItem", [("itemId", itemId.ToString()), ("currency", currency), ("price", price), .. Given(codeName, code)],
            call);
    }

    public long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Send("api/removeItems", Item(itemId, amount), new Call(responseDelegate));

    public long SpecialBoosters(int collected, bool resetNextRecharge, ResponseDelegate? responseDelegate) =>
        Send("api/specialBoosters", [("collect", Flag(collected > 0))], new Call(responseDelegate)
    {
        HasCommonSections = false,
        OnAnswer = answer =>
        {
            Handler.HandleSpecialBoosters(Internal.SpecialBoostersDto.FromJson(answer));
            return Result.Finished;
        },
    });

    public long GoldMine(bool collect, ResponseDelegate? responseDelegate) =>
        Send("api/goldMine", [("collect", Flag(collect))], new Call(responseDelegate)
    {
        IsBlocking = false,
        HasCommonSections = false,
        OnAnswer = answer =>
        {
            // Only the server's own answer can say that there is no mine, not the page of a hotel's network.
            if (!answer.IsObject) return Result.Failed;
            Handler.HandleGoldMine(Internal.GoldMineDto.FromJson(answer));
            return Result.Finished;
        },
    });

    public long ClaimProduct(int position, ResponseDelegate? responseDelegate) => Send("api/claim_reward", [], new Call(responseDelegate));
}
