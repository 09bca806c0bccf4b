namespace Noxa;

/// <summary>Cuts a text that is too long for its box and ends it with "...".</summary>
public sealed class TextShortener : Component
{
    private const string Ellipsis = "...";

    private Text? Text;
    private RectTransform? Rect;
    private float RestrictedWidth;
    private bool Initialized;

    public int Lines = 1;

    public float TotalCurrentWidth => Text.IsAlive() ? Text.PreferredWidth : 0;

    public void SetShortText(string original)
    {
        LazyInitialize();
        if (!Text.IsAlive()) return;
        Text.Value = original;
        if (RestrictedWidth <= 0 || TotalCurrentWidth < RestrictedWidth) return;

        // Halving steps find the length roughly; once a shortened text fits, it is widened once and cut again letter by letter.
        int length = original.Length, step = Math.Max(1, length / 2);
        bool grown = false;
        while (true)
        {
            if (TotalCurrentWidth >= RestrictedWidth)
            {
                length -= step;
                if (length < 0) return;
                if (step >= 2) step /= 2;
            }
            else
            {
                if (grown || length >= original.Length) return;
                length = Math.Min(length + 2 * step, original.Length);
                (grown, step) = (true, 1);
            }
            Text.Value = StringUtil.Begin(original, length) + Ellipsis;
        }
    }

    protected override void Awake()
    {
        LazyInitialize();
        if (Text.IsAlive()) SetShortText(Text.Value);
    }

    private void LazyInitialize()
    {
        if (Initialized) return;
        Initialized = true;
        (Text, Rect) = (GetComponent<Text>(), Transform as RectTransform);
        RestrictedWidth = (Rect?.SizeDelta.X ?? 0) * Lines;
    }
}
