namespace Orvane;

/// <summary>Opens the recommendation of another game.</summary>
public sealed class ZNewGameRecommendButton : ZComponentBase
{
    public void OnTap()
    {
        ZUIManager.Instance.PushDialogIfNotExist("Main_NewGame_Recommend_Dialog");
        GetEventComp().Send<OnClickGameRecommendButton>();
    }
}
