/*
 * Shows the account dialogs with sample data. Two of them get a second record from OnServer to set
 * against the player's own, while the reward dialog needs only the prepared sample.
 */
namespace Orvane;

internal sealed class UserDataSelectStage : IStageFiller
{
    public string Template => "Main_User_Data_Select_Dialog";

    public void Prepare() => SampleRecord.Advanced();

    public void Fill(SceneObject shown) => shown.Get<ZUserDataSelectDialog>()!.Init(ZGameRuntime.UserData, OnServer(), null);

    /// <summary>
    /// Makes a new record at each call; only level and coins are set, the rest stays as
    /// constructed.
    /// </summary>
    public static ZUserData OnServer()
    {
        var server = new ZUserData();
        server.SetLevel(57);
        server.SetCoins(128_400);
        return server;
    }
}

internal sealed class LoginConfirmStage : IStageFiller
{
    public string Template => "Main_Facebook_Login_Confirm_Dialog";

    public void Prepare() => SampleRecord.Advanced();
    public void Fill(SceneObject shown) => shown.Get<ZFaceBookLoginConfirmDialog>()!.Init(UserDataSelectStage.OnServer(), null, null);
}

internal sealed class LoginRewardStage : IStageFiller
{
    public string Template => "Main_Facebook_Reward_Dialog";

    public void Prepare() => SampleRecord.Advanced();
}
