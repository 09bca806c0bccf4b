namespace Noxa;

public interface ITexts
{
    /// <summary>While false, a change of language leaves the table as it is.</summary>
    bool ChangeAllowed { get; set; }

    /// <summary>Adds texts to the table or replaces them, until the next change of language.</summary>
    void Update(IEnumerable<KeyValuePair<string, string>> texts);
}
