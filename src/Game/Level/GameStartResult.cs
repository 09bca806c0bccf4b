/*
 * Tells whoever started a level how it went; only Started means an attempt has begun.
 */
namespace Noxa;

public enum GameStartResult
{
    Error,
    NoLives,
    Started,
}
