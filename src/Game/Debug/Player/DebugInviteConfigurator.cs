/*
 * Shows and changes who invited the player. Set and Reset hand the change to the invite controller
 * and then read the id back through Configure, so the field shows what the controller holds and
 * not what was typed.
 */
using System.Globalization;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugInviteConfigurator : PopupConfigurator, IDebugSection
{
    private readonly InputField Id = Entry();

    protected override bool CanConfigure => true;

    private static InviteController Invites => Need(InviteController.instance);

    public Node[] Furnish() =>
    [
        Labelled("Invited by", Id),
        Deeds(Deed("Set, if none is known", Set), Deed("Forget", Reset), Deed("Reset on the server", () => Invites.DebugReset())),
    ];

    public void Set()
    {
        Invites.SetId(new PlayerId(long.Parse(Id.Value, CultureInfo.InvariantCulture)));
        Configure(null);
    }

    public void Reset()
    {
        Invites.Clear();
        Configure(null);
    }

    protected override void Configure(object? action) => Id.Value = $"{Invites.GetId().Id}";
}
