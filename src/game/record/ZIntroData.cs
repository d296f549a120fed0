/*
 * Remembers finished tutorials by the names of their IntroName values, so a renamed enum member no
 * longer matches its saved entry.
 */
namespace Orvane;

/// <summary>The tutorials this player has finished, in the order they finished.</summary>
public sealed class ZIntroData(ZUserData record) : ZUserDataPart<ZIntroData>(record)
{
    [ZUserDataField] private List<string> _finishedIntroList = [];

    public void FinishIntro(IntroName introName)
    {
        if (IsIntroFinished(introName))
            return;
        _finishedIntroList.Add(introName.ToString());
        userData.NotifyDataChange();
        // Sent after the name is stored, so listeners already find the intro finished; finishing
        // it again returns early and sends nothing.
        ZEventManager.Instance?.Send(EndIntro.Create(introName));
    }

    public bool IsIntroFinished(IntroName introName) => _finishedIntroList.Contains(introName.ToString());

    /// <summary>
    /// Appends the missing names in the order of Enum.GetNames, behind those already finished, and
    /// sends no EndIntro.
    /// </summary>
    public void DebugFinishAllIntro()
    {
        foreach (var introName in Enum.GetNames<IntroName>())
        {
            if (!_finishedIntroList.Contains(introName))
                _finishedIntroList.Add(introName);
        }
        userData.NotifyDataChange();
    }

    public void DebugClearData()
    {
        _finishedIntroList.Clear();
        userData.NotifyDataChange();
    }
}
