/*
 * Builds the inbox, the row for one request and the notice that something was not sent. Build puts
 * a RequestListPopulator on the content of the scroll area; it makes a row from Item for each
 * pending request and switches between the empty and the filled look. The buttons act through
 * controllers of their own, one for a single row and one for the whole list.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What friends have sent, and what they ask for.</summary>
public static class InboxPopup
{
    public const string Name = "PopupInbox";
    public const string NotSent = "PopupNotSent";

    private static readonly Template Item = new("Request", () => BuildItem().SceneObject);

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var answerAll = new SendAllRequestsButtonController { OnSend = ActionTemplates.SendLife };
        var all = MainButton("popup.notification.button.all", 44).Named("SendAll").Size(480, 112)
            .With(answerAll).Does(answerAll.SendAll).ClosesPopup();
        var words = Say("popup.notification.empty", Lettering.Caption with { Size = 32 });
        // The empty notice and the okay button show together while nothing is listed; otherwise
        // the button for all takes their place.
        var (empty, okay) = (Nobody(Pictures.Interface.Mail, words), Okay());
        var list = Scrolling(12).Height(600).Containing(empty);
        // The populator has to sit on the content itself, because it instantiates the rows under
        // its own transform.
        list.SceneObject.GetComponentInChildren<ScrollArea>(includeInactive: true)!.Content!.With(new RequestListPopulator
        {
            EntryTemplate = Item, WhileEmpty = [empty.SceneObject, okay.SceneObject], WhileFilled = all.SceneObject,
            EmptyText = words.GetComponent<LocalizedText>(),
        });
        return Popup("popup.notification.header", list, all, okay).Closable().Beside(Make<FacebookRequestFetcher>("Fetcher"));
    }

    [Scene(NotSent)]
    public static PopupPanel BuildNotSent() =>
        Popup("popup.not_sent.header", Picture(Pictures.Interface.CloudSad, 220), Explain("popup.not_sent.description"), Okay());

    private static Image BuildItem()
    {
        var title = Say("", Lettering.Label with { Size = 28 }).Left().FillWidth().Height(38);
        var description = Say("", Lettering.Caption with { Size = 24 }).Left().Wrap().FillWidth().Height(66);
        var answer = new RequestButtonController { OnSend = ActionTemplates.SendLife, OnSendBack = ActionTemplates.SendLifeBack };
        // The label starts empty, like the title and the description. NotificationItemConfigurator
        // finds it among the button's children and sets it by the type of request.
        var button = BlueButton(Say("", Lettering.OnBlue with { Size = 28 })).Named("Accept").Size(156, 80)
            .With(answer).Does(answer.AcceptRequest);
        // The order of the pictures matters, because NotificationItemConfigurator chooses among
        // the three by a number from 1 to 3.
        var kind = Make<FrameSwitcher>("Kind").Size(48, 48).At(Corner.BottomRight, -18, -12).Containing(
            Picture(Pictures.Interface.Heart, 48), Picture(Pictures.Interface.Gift, 48), Picture(Pictures.Interface.HeartBroken, 48));
        var item = new NotificationItemConfigurator
        {
            Avatar = Avatar(84).Containing(kind), FrameIcon = kind, AcceptButton = answer,
            Title = title.GetComponent<LocalizedText>(), Description = description.GetComponent<LocalizedText>(),
        };
        return PersonRow(item.Avatar, Column(title, description), button).Named("Request").Height(128).With(item);
    }
}
