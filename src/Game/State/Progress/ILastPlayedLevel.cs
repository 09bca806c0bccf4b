/*
 * Lets PlayerProgress read the last started level without knowing its storage.
 */
namespace Noxa;

public interface ILastPlayedLevel
{
    Level Level { get; set; }
}
