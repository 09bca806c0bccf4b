namespace Noxa.Animation;

/// <summary>Lets the dots of a text come one by one while the player waits. They stand in the text's place "0".</summary>
public sealed class DotsAnimation : Component
{
    /// <summary>Width by height of screens that have no room for the text.</summary>
    private const double TightAspect = 0.75;

    private int dotsCount;
    private float dT;
    private bool isVisible = true;

    public LocalizedText? Text;

    /// <summary>Seconds for each dot.</summary>
    public float Speed = 0.6f;

    public int MaxDotsCount = 3;

    protected override void Start()
    {
        if (Math.Round(Screen.Visible.Width / (double)Screen.Visible.Height, 2) == TightAspect) isVisible = false;
        if (Text.IsAlive()) Text.SceneObject.Active = isVisible;
    }

    protected override void Update()
    {
        if (!Text.IsAlive() || !isVisible) return;
        if (dT >= Speed)
        {
            dotsCount = dotsCount < MaxDotsCount ? dotsCount + 1 : 0;
            dT = 0;
            Text.SetParameter("0", dotsCount switch { 1 => ".", 2 => "..", 3 => "...", _ => "" });
        }
        dT += Time.DeltaTime;
    }
}
