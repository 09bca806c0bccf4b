namespace Noxa.Switcher;

/// <summary>Lives for one other kind, of any colour: aims at it, fires it, and stays until the last of it is spent.</summary>
public interface IPartnered : ITargetLock, ITriggerOther, IDependencyLocker
{
    ElementType Partner { get; }

    ElementType ITargetLock.GetTargetElementType() => Partner;

    ElementColor ITargetLock.GetTargetElementColor() => ElementColor.None;

    bool ITargetLock.ShouldImmediatelyUpdateTarget() => true;

    void ITargetLock.TargetCountNotification(int count)
    {
    }

    ElementType ITriggerOther.GetTriggeringType() => Partner;

    ElementColor ITriggerOther.GetTriggeringColor() => ElementColor.None;

    bool ITriggerOther.UpdatesOnStableBoard() => false;

    ElementType IDependencyLocker.GetDependencyKeyType() => Partner;

    ElementColor IDependencyLocker.GetDependencyKeyColor() => ElementColor.None;
}
