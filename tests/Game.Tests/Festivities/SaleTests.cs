/*
 * Walks at random through a sale whose steps are gifts or payments, and checks after each of four
 * rounds that device, server and the player's belongings agree. The steps list describes the sale
 * that BeginSale hands to the server, and later indexes what must have been received. TakeStep
 * presses the button that NextButton names and leaves the rest to Pay or Claim; Claim bends the
 * server's replies through fields that Answer reads for each call. Two tests with a fixed course
 * cover a payment and a claim that outlast their sale.
 */
using System.Text;
using Noxa.Backend;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;
using Noxa.Ui;
using Xunit.Abstractions;

namespace Noxa.Tests.Festivities;

/// <summary>
/// Sales are taken step by step, while answers are slow or lost and news comes at any moment. FIRST_WALK and WALKS choose the walks here,
/// too.
/// </summary>
public sealed class SaleTests(ITestOutputHelper output) : EventGame
{
    private const int Rounds = 4, DeedsInRound = 6, SaleSeconds = 9000;
    private const string Sale = nameof(EventId.SpecialSaleEvent), ClaimPath = "api/claim_reward";
    private const string BuyButton = "Entry0/Buttons/Buy", ClaimButton = "Entry0/Buttons/Claim";

    private static readonly ProductId[] Gifts = [new(1), new(3)];

    /// <summary>What each holds; nothing where it is paid.</summary>
    private readonly List<ProductId?> steps = [];

    /// <summary>Of earlier sales.</summary>
    private readonly List<ProductId?> takenBefore = [];

    private readonly List<string> deeds = [];
    private Random random = new();
    /// <summary>
    /// Pay sets this and only AwaitApproval clears it, so one wait covers however many payments
    /// were deferred since the last.
    /// </summary>
    private bool isDeferred;

    /// <summary>The server books a claim, and thinks until then.</summary>
    private Task? thought;

    /// <summary>Nobody hears the answer to a claim, which may never have arrived.</summary>
    private volatile bool isSilent, isDeaf;

    private static SpecialSaleService Service => SpecialSaleService.Instance!;

    /// <summary>None when all is taken, or when thanks for a late payment have come up.</summary>
    private static string? NextButton => Open == SpecialSalePopup.Name && Service.ProductsDefinitions is [var next, ..]
        ? next.IsGoldProduct ? BuyButton : ClaimButton
        : null;

    /// <summary>
    /// This reads the server's own notes as JSON, so it counts the steps that were booked, whatever
    /// the device believes.
    /// </summary>
    private int Taken => Sandbox.Account(account =>
        JsonNode.Parse(Encoding.UTF8.GetString(Response.Json(account.Notes).Body))["Sale"]["taken"].AsInt);

    [Theory]
    [MemberData(nameof(HurryTests.Seeds), MemberType = typeof(HurryTests))]
    public void EachStepIsTakenOnceWhateverComesBetween(int seed)
    {
        random = new Random(seed);
        // A sale gets 2 to 5 steps. About one in three is paid, and the same gift may come up
        // several times.
        for (int i = random.Next(2, 6); i > 0; i--) steps.Add(random.Next(3) == 0 ? null : Gifts[random.Next(Gifts.Length)]);
        BeginSale();
        using var wire = new TestServer { Answer = Answer };
        Restart(wire.Url);
        // Counted before the first deed, as the baseline for the comparison of belongings in each
        // round.
        int[] owned = [.. Gifts.Select(Owned)];
        try
        {
            for (int round = 0; round < Rounds; round++)
            {
                for (int deed = 0; deed < DeedsInRound; deed++) DoSomething(wire.Url);
                // Before anything is compared, popups are closed, deferred payments get time to be
                // approved, and the device synchronizes. The second CloseAll clears whatever those
                // last two brought up.
                Note("rest");
                CloseAll();
                AwaitApproval();
                Sandbox.Synchronize(allEvents: false);
                CloseAll();
                int taken = Taken;
                // The device lists only the steps that are left: with 5 steps and 2 taken on the
                // server it must show 3.
                Assert.Equal((steps.Count - taken, ServerGold), (Service.ProductsDefinitions.Count, Gold));
                Assert.Equal(taken < steps.Count, Events.instance!.RunningEvents.Has(EventId.SpecialSaleEvent));
                // Each gift must have grown by its count in earlier sales plus its count among the
                // steps taken now. With steps gift 1, paid, gift 1 and two taken, one more of gift
                // 1 is expected; a claim granted twice would show two. Paid steps are null and
                // match no gift.
                Assert.Equal(
                    Gifts.Select((gift, i) => owned[i] + takenBefore.Concat(steps.Take(taken)).Count(step => step == gift)),
                    Gifts.Select(Owned));
                if (taken == steps.Count) BeginNext();
            }
        }
        finally
        {
            output.WriteLine($"{string.Join(' ', steps.Select(step => step?.ToString() ?? "paid"))}: {string.Join(", ", deeds)}");
        }
        AssertNoErrors();
    }

    /// <summary>
    /// The payment for the last step is still pending when the sale's time runs out. Its approval
    /// then arrives after the synchronization, and the next sale must still offer both of its steps
    /// and be visible on the map.
    /// </summary>
    [Fact]
    public void ALatePaymentForTheLastStepLeavesTheNextSaleAsItIs()
    {
        steps.AddRange([Gifts[0], null]);
        BeginSale();
        EnterMap();
        Click(Sale, ClaimButton);
        Host.Wait(2);
        Answer(BuyButton, "Defer");
        LeaveMap();
        Pass(SaleSeconds + 1);
        Sandbox.Synchronize();
        Host.Wait(DevelopmentStore.ApprovalSeconds);
        EnterMap();
        Assert.Equal((steps.Count, true), (Service.ProductsDefinitions.Count, Sees(Sale)));
        AssertNoErrors();
    }

    /// <summary>
    /// The game is opened anew soon after the first claim, and the sale runs out before the map is
    /// entered again. What is left over from that claim must not hide the next sale or shorten its
    /// two steps.
    /// </summary>
    [Fact]
    public void NewsThatOutlastsItsSaleGivesWayToThatOfTheNext()
    {
        steps.AddRange([Gifts[0], Gifts[0]]);
        BeginSale();
        EnterMap();
        Click(Sale, ClaimButton);
        Host.Wait(2);
        Sandbox.Open();
        Pass(SaleSeconds + 1);
        Sandbox.Synchronize();
        EnterMap();
        Assert.Equal((steps.Count, true), (Service.ProductsDefinitions.Count, Sees(Sale)));
        AssertNoErrors();
    }

    /// <summary>
    /// The products keep the order of steps, which the checks rely on when they take the first ones
    /// as taken. A null becomes a goldProduct entry, a gift an entry with its id and an amount of
    /// 1.
    /// </summary>
    private void BeginSale()
    {
        string[] products = [.. steps.Select(gift =>
            gift is null ? """{"goldProduct":151}""" : $$$"""{"productIds":[{"id":{{{gift}}},"amount":1}]}""")];
        Begin(Scenario.Quiet.With($$$"""{"sale":{"seconds":{{{SaleSeconds}}},"products":[{{{string.Join(',', products)}}}]}}"""));
    }

    /// <summary>
    /// Only claims are tampered with. A deaf server isn't asked at all, so nothing is booked; a
    /// merely silent one books the claim before the connection breaks off. A thought holds back the
    /// reply, but the booking has been made by then.
    /// </summary>
    private Reply Answer(TestCall call)
    {
        if (call.Path != ClaimPath) return Sandbox.Server.Answer(call);
        var reply = isDeaf ? new Reply("") : Sandbox.Server.Answer(call);
        return reply with { After = thought, BreaksOff = isSilent };
    }

    private void Restart(string server)
    {
        Sandbox.Open(server: server);
        EnterMap();
    }

    private void DoSomething(string server)
    {
        switch (random.Next(12))
        {
            case < 2:
                HearNews();
                break;
            case 2:
                Note("close");
                CloseAll();
                break;
            case 3:
                Note("restart");
                Restart(server);
                break;
            case 4:
                Note("leave map");
                LeaveMap();
                if (random.Next(2) == 0) Sandbox.Open(server: server);
                HearNews();
                Host.Wait(DevelopmentStore.ApprovalSeconds * random.Next(2) + 1);
                EnterMap();
                break;
            // When the one-in-three guard fails, a draw of 5 falls through to the default and
            // takes a step instead.
            case 5 when random.Next(3) == 0:
                BeginNext();
                break;
            default:
                TakeStep();
                break;
        }
    }

    private void HearNews()
    {
        Note("news");
        Sandbox.Synchronize();
    }

    private void TakeStep()
    {
        // Another popup may cover the sale, so all are closed and the sale is opened from the map.
        // If its button is missing there, no step can be taken.
        if (Open != SpecialSalePopup.Name)
        {
            CloseAll();
            if (!Sees(Sale)) return;
            Click(Sale);
        }
        if (random.Next(3) == 0) HearNews();
        // The answer to an earlier claim may still be on its way, and the next step unlocks slowly.
        Host.WaitUntil(() => NextButton is not { } next || Host.Find(next).GetComponent<Button>()!.Interactable, 40);
        // The button is read afresh, since the news or the wait may have moved the sale on to
        // another step.
        if (NextButton is not { } button) return;
        if (button == BuyButton) Pay();
        else Claim();
    }

    private void Pay()
    {
        // "Pay" stands twice, so half of the draws pay and a quarter each cancel or defer.
        string answer = ((string[])["Pay", "Pay", "Cancel", "Defer"])[random.Next(4)];
        Note(answer);
        isDeferred |= answer == "Defer";
        Host.Click(BuyButton);
        Host.Wait(1);
        // Who has paid already isn't asked again.
        if (Sees(answer)) Answer(null, answer);
        // Thanks and other popups are closed one at a time until the sale is on top again or
        // nothing is open.
        for (Sandbox.Game.WaitForRest(); Flow.instance!.CurrentAction is PopupBase other && Open != SpecialSalePopup.Name;
            Sandbox.Game.WaitForRest()) other.Close();
    }

    private void Claim()
    {
        switch (random.Next(4))
        {
            // The device gets no answer either way. "Unheard" means the server never saw the
            // claim, "in vain" that it booked it and the reply was lost. The flags last for 2 to
            // 11 seconds, after which calls are answered normally again.
            case 0:
                (isSilent, isDeaf) = (true, random.Next(2) == 0);
                Note(isDeaf ? "claim unheard" : "claim in vain");
                Host.Click(ClaimButton);
                Host.Wait(random.Next(2, 12));
                (isSilent, isDeaf) = (false, false);
                break;
            case 1:
                // The popup is closed while the server still holds back its answer, which
                // SetResult releases only afterwards. Patience is zero meanwhile so that the waits
                // don't stand still for the open call, and both settings are restored at the end.
                Note("claim and leave");
                var thinking = new TaskCompletionSource();
                (thought, Host.WebPatience) = (thinking.Task, TimeSpan.Zero);
                Host.Click(ClaimButton);
                Host.Wait(0.3);
                CloseAll();
                Host.Wait(1);
                thinking.SetResult();
                (thought, Host.WebPatience) = (null, TimeSpan.FromSeconds(20));
                break;
            default:
                Note("claim");
                Host.Click(ClaimButton);
                break;
        }
        Host.Wait(1);
    }

    private void AwaitApproval()
    {
        if (isDeferred) Host.Wait(DevelopmentStore.ApprovalSeconds + 1);
        isDeferred = false;
    }

    /// <summary>
    /// Order matters: a pending payment could still raise Taken, so approval is awaited first. The
    /// taken steps are then saved before the sale runs out, because the count starts at 0 again
    /// with the next one.
    /// </summary>
    private void BeginNext()
    {
        Note("next sale");
        AwaitApproval();
        takenBefore.AddRange(steps.Take(Taken));
        Pass(SaleSeconds + 1);
        Sandbox.Synchronize();
        LeaveMap();
        EnterMap();
        Assert.Equal((0, steps.Count, true), (Taken, Service.ProductsDefinitions.Count, Sees(Sale)));
    }

    private void Note(string deed) => deeds.Add(deed);
}
