namespace Noxa.Backend.Events;

/// <summary>What a button of a proposal opens.</summary>
public enum ContentSuggestAction
{
    Open = 0,
    Native = 1,
    Messenger = 2,
}
