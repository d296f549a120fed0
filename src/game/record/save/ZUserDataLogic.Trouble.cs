using UserDataProps;

namespace Orvane;

// A disk that takes no save, and saves that can't be used: the player hears of both.
public sealed partial class ZUserDataLogic
{
    private bool _isSaved = true;
    private ZCommonMessageDialog? _question;

    /// <summary>
    /// Shows which files are kept when a player's saves are all damaged and the game begins anew, and goes on when that
    /// was read; at once in any other case.
    /// </summary>
    public static void TellOfLoss(Action goOn)
    {
        if (!_file.Value.IsLost)
        {
            goOn();
            return;
        }
        var message = ZCommonMessageDialog.Show(false, false, _ => goOn(), true);
        ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_SAVE_LOST_TITLE");
        ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_SAVE_LOST", string.Join('\n', KeepBroken().Select(Path.GetFileName)));
        ZLocalizeLabel.SetText(message.buttonOneLabel, "TID_UI_SAVE_LOST_OK");
    }

    private static List<string> KeepBroken()
    {
        try
        {
            return _file.Value.SetBrokenAside();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // They stay where they are: nothing can be written over them in this folder either.
            Log.Error(error.Message);
            return _file.Value.Broken;
        }
    }

    private void TellWhetherSaved(bool works)
    {
        if (_isSaved == works)
            return;
        _isSaved = works;
        Notify<Saved>();
    }

    // One last attempt; when it fails the player decides.
    private bool MayClose()
    {
        SaveIfDirty();
        if (_isSaved)
            return true;
        if (_question.Exists())
            return false;
        _question = ZCommonMessageDialog.Show(true, false, answer =>
        {
            _question = null;
            if (answer == 0)
                Host.Current.Quit();
        }, true);
        ZLocalizeLabel.SetText(_question.titleLabel, "TID_UI_UNSAVED_TITLE");
        ZLocalizeLabel.SetText(_question.messageLabel, "TID_UI_UNSAVED_DESC");
        ZLocalizeLabel.SetText(_question.buttonLeftLabel, "TID_UI_QUIT_YES");
        ZLocalizeLabel.SetText(_question.buttonRightLabel, "TID_UI_QUIT_NO");
        return false;
    }
}
