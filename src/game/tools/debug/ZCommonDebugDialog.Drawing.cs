/*
 * Redraws the panel from _gmGroups by copying two templates: a button for each group into
 * gridGroup, and the commands of the group at _currentGroup into gridBtns. A click on a group goes
 * through Choose, which stores its number and draws everything again, so text typed into a field
 * is lost. ShowGmGroup needs _currentGroup to be a valid index, and so at least one group.
 */
namespace Orvane;

// The tabs, and the commands of the one that is shown.
public sealed partial class ZCommonDebugDialog
{
    /// <summary>Draws the tabs and the commands of the chosen one.</summary>
    public void ShowGmGroup()
    {
        Clear(gridGroup);
        Clear(gridBtns.Node);
        for (var i = 0; i < _gmGroups.Count; i++)
        {
            // A for loop has one i for all its rounds, so a click would read its last value, the
            // count of groups. The copy keeps each button's own number.
            var index = i;
            DrawButton(_gmGroups.GetAt(i).Value.groupName, i == _currentGroup, () => Choose(index), isGroup: true);
        }
        var place = 0;
        foreach (var item in _gmGroups.GetAt(_currentGroup).Value.uiItemList)
        {
            // Fields and buttons that belong together stand in one row.
            while (place % gridBtns.Columns + item.Places > gridBtns.Columns)
            {
                // With 4 columns, place 3 and an item of 2 places, 3 + 2 is above 4; one gap makes
                // place 4, and 0 + 2 fits. An item must not take more places than there are
                // columns, or this loop doesn't end.
                _ = new SceneObject("gap", gridBtns.Object, rect: true);
                place++;
            }
            Draw(item);
            place += item.Places;
        }
    }

    private void Choose(int group)
    {
        _currentGroup = group;
        KeyValueStore.Set(GroupKey, group);
        ShowGmGroup();
    }

    private void Draw(GMUIItem item)
    {
        if (item.type == GMUIType.BUTTON)
        {
            DrawButton(item.btnName, false, item.btnCallback!, isGroup: false);
            return;
        }
        var first = DrawInputField(item.placeText1);
        var second = item.placeText2 == "" ? null : DrawInputField(item.placeText2);
        // The fields are read at the click, not now. Without a second field the callback gets an
        // empty text for it.
        DrawButton(item.btnName, false, () => item.inputCallback1!(first.Text, second?.Text ?? ""), isGroup: false);
        if (item.btnName2 != "")
            DrawButton(item.btnName2, false, () => item.inputCallback2!(first.Text, second?.Text ?? ""), isGroup: false);
    }

    private void DrawButton(string text, bool selected, Action callback, bool isGroup)
    {
        var copy = buttonTemplate.Object.Copy((isGroup ? gridGroup : gridBtns.Node).Object);
        copy.Name = text;
        copy.Active = true;
        copy.Node.Find("bg")!.Object.Active = selected;
        CommonUtils.FindChildTypeRecursive<Label>(copy.Node)!.Text = text;
        copy.Get<Button>()!.Click.Add(() =>
        {
            // What the last command has said is no answer to this one.
            answer.Text = "";
            callback();
        });
    }

    private InputField DrawInputField(string placeholderText)
    {
        var copy = iptTemplate.Object.Copy(gridBtns.Object);
        copy.Name = placeholderText;
        copy.Active = true;
        var field = copy.Get<InputField>()!;
        field.Placeholder!.Text = placeholderText;
        return field;
    }

    private static void Clear(Node node)
    {
        foreach (var child in node.Children)
            child.Object.Destroy();
    }
}
