/*
 * Shows, sets and removes the cookies of the cookie manager. Start fills the dropdown and loads
 * the first cookie into the fields; Set and Remove call it again after their change, so the
 * selection goes back to the first key.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugCookieManager : Component, IDebugSection
{
    private readonly Dropdown Keys = Pick();
    private readonly InputField Value = Entry(), Days = Entry();

    private static ICookieManager Jar => Need(CookieManager.instance);

    private string Selected => Keys.Options.ElementAtOrDefault(Keys.Value) ?? throw new DebugRefusal("There are no cookies.");

    public Node[] Furnish()
    {
        Keys.OnValueChanged = OnSelectionChanged;
        return [Keys, Labelled("Value", Value), Labelled("Seconds to live", Days), Deeds(Deed("Set", Set), Deed("Remove", Remove))];
    }

    public void OnSelectionChanged(int index)
    {
        // With no cookies, or an index beyond the options, the cookie is null and both fields are
        // emptied.
        var cookie = Keys.Options.ElementAtOrDefault(index) is { } name ? Jar.Get(name) : null;
        (Value.Value, Days.Value) = (cookie?.Value ?? "", $"{cookie?.DefaultExpireTime}");
    }

    public void Set()
    {
        Jar.Set(Selected, Value.Value, Number(Days));
        Start();
    }

    public void Remove()
    {
        Jar.Remove(Selected);
        Start();
    }

    protected override void Start()
    {
        Keys.SetOptions(Jar.GetAll().Select(cookie => cookie.Key));
        Keys.Value = 0;
        OnSelectionChanged(0);
    }
}
