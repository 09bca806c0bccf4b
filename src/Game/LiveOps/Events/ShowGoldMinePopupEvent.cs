/*
 * Carries the place to show a popup, with all behaviour from ShowPopupBase.
 */
namespace Noxa.Backend.Events;

public sealed class ShowGoldMinePopupEvent(EventId id) : ShowPopupBase(id);
