namespace Noxa.StateFlow;

/// <summary>Takes a name and a picture to the server while the player waits.</summary>
public sealed class UpdateMyProfile : ServerTask
{
    public string Username = "";
    public string Avatar = "";
    public Action<MyProfileResult>? OnResult;

    protected override void LoadingStart()
    {
        if (Username == "" && Avatar == "") Finish(MyProfileResult.Success);
        else if (Reachability.instance?.InternetReachable == true) MyProfile.Instance!.SetProfile(Username, Avatar, Finish);
        else Finish(MyProfileResult.ServerFailure);
    }

    /// <summary>Goes first, since whoever hears the result may start the next try.</summary>
    private void Finish(MyProfileResult result)
    {
        Close();
        OnResult?.Invoke(result);
    }
}
