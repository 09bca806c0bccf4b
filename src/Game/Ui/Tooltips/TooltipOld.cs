namespace Noxa.Design;

/// <summary>Explains its widget under the pointer whatever its state. New screens take <see cref="TooltipController"/>.</summary>
public sealed class TooltipOld : TooltipController
{
    protected override bool HasSomethingToSay => true;

    protected override void Start() => Logger.LogWarning($"Old TYpe tooltip found in:{Name} please use Tooltip Controller");
}
