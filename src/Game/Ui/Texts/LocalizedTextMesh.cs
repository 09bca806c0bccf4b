namespace Noxa;

/// <summary>Shows a translation on a text that stands in the world.</summary>
public sealed class LocalizedTextMesh : LocalizedTextBase
{
    public bool WordWrap;

    /// <summary>Half the width that a line may have, in world units.</summary>
    public float RowLimit = 1.9f;

    private TextRenderer? Text;

    protected override void Awake() => Text = GetComponentInChildren<TextRenderer>();

    protected override void SetText(string localizedText)
    {
        if (!Text.IsAlive()) return;
        if (!WordWrap)
        {
            Text.Text = localizedText;
            return;
        }
        Text.Text = "";
        foreach (string word in localizedText.Split(' '))
        {
            string before = Text.Text;
            Text.Text = before + word + " ";
            if (Text.Bounds.Width / 2 > RowLimit) Text.Text = before + "\n" + word + " ";
        }
    }
}
