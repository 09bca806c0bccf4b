namespace Noxa;

/// <summary>An entry of a <see cref="ScrollView"/>: it shows one id after another.</summary>
public interface IScrollListElement
{
    int GetId();

    RectTransform GetTransfrom();

    void SetId(int id);
}
