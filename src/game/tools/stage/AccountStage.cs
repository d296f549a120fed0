namespace Orvane;

internal sealed class UserDataSelectStage : IStageFiller
{
    public string Template => "Main_User_Data_Select_Dialog";

    public void Prepare() => SampleRecord.Advanced();

    public void Fill(SceneObject shown)
    {
        var server = new ZUserData();
        server.SetLevel(57);
        server.SetCoins(128_400);
        shown.Get<ZUserDataSelectDialog>()!.Init(ZGameRuntime.UserData, server, null);
    }
}
