using Noxa.Ui;

namespace Noxa.StateFlow;

/// <summary>Logins, and what friends do for each other.</summary>
public static partial class ActionTemplates
{
    public static readonly InteractivePopup ShowLinkCopied = new() { Popup = NoticePopups.Message };
}
