namespace Noxa.Backend;

/// <summary>Gold, what it buys, and what the player owns.</summary>
public sealed partial class ApiSession
{
    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) => Buy(responseDelegate, Item(itemId, amount));

    public long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate) =>
        Buy(responseDelegate,
            [.. Item(itemId, amount), ("level", level.ToString()), ("nightmare", Flag(isNightmare)), ("source", source),
                .. Given("popup", popup)]);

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
            Handler.HandleGoldMine(Internal.GoldMineDto.FromJson(answer));
            return Result.Finished;
        },
    });

    public long ClaimProduct(int position, ResponseDelegate? responseDelegate) => Send("api/claim_reward", [], new Call(responseDelegate));

    /// <summary>A failed call leaves it open whether the server has sold.</summary>
    private long Buy(ResponseDelegate? responseDelegate, IEnumerable<(string, string?)> fields) =>
        Send("api/buy", fields, new Call(responseDelegate)
    {
        IsBooked = true,
        OnAnswer = answer => answer["status"].AsBool ? Result.Finished : Result.Failed,
        OnFailure = () => Result.NoResponse,
    });
}
