/*
 * Names the outcomes SetProfile draws from the server's code: 200, 418 or any other.
 */
namespace Noxa;

public enum MyProfileResult
{
    Success = 0,
    ServerFailure = 1,
    NameRejected = 2,
}
