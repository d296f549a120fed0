/*
 * Fills the INPUT tab with commands that read one or two text fields. A click hands the raw text
 * to a command, which first puts it through IsNumber, IsLevel, IsItem or a lookup of its own, and
 * then changes the player's record or sends a game event. The checks answer for themselves when
 * they fail, so a caller just returns; otherwise the command ends in Tell or SendAndTell. Only the
 * three colour values are kept here between commands.
 */
using System.Globalization;

namespace Orvane;

// The commands that want to be told something.
public sealed partial class ZCommonDebugDialog
{
    /// <summary>
    /// In percent. AdjustColor carries all three at once, so the two that a command doesn't touch
    /// must be remembered here.
    /// </summary>
    private float _brightness = 100, _saturation = 100, _contrast = 100;

    private void AddInputs()
    {
        const GMGroupKind tab = GMGroupKind.INPUT;
        // Both buttons read the same two fields, so an item typed once can be added and then taken
        // away.
        AddInput(tab, "itemId", "Add item", "itemCount", "Reduce item", AddItem, ReduceItem);
        AddInput(tab, "level", "Set level", SetLevel);
        AddInput(tab, "Activity points", "Add activity points", text =>
        {
            // The number is checked first, so a typing mistake is reported before a missing
            // listener, and points is set by the time it is used.
            if (IsNumber(text, out var points) && IsHeard<DebugAddActivity>())
                SendAndTell(DebugAddActivity.Create(points), $"{points} activity points added");
        });
        AddInput(tab, "0", "Shift seconds", text =>
        {
            if (IsNumber(text, out var seconds))
                ShiftClock(seconds);
        });
        // The empty name keeps Draw from making a second button, so the missing second callback is
        // never called.
        AddInput(tab, "Target name", "Raise target", "level", "", RaiseTarget, null);
        AddInput(tab, "Skill", "Add skill", AddSkill);
        AddInput(tab, "Chest level", "Open level chest", OpenLevelChest);
        AddInput(tab, "count", "Add mushrooms", text =>
        {
            if (IsNumber(text, out var count) && IsHeard<MushroomAdd>())
                SendAndTell(MushroomAdd.Create(count, false), $"{count} mushrooms added");
        });
        AddInput(tab, "100", "Brightness", text => SetColor(text, 20, ref _brightness));
        AddInput(tab, "100", "Saturation", text => SetColor(text, 0, ref _saturation));
        AddInput(tab, "100", "Contrast", text => SetColor(text, 20, ref _contrast));
        AddInput(tab, "Memory", "Set memory", text =>
        {
            if (IsNumber(text, out var megabytes))
                SendAndTell(DebugSetRAM.Create(megabytes), "From the next start on the machine seems to have " + (megabytes > 0 ? $"{megabytes} MB" : "what it has"));
        });
        AddInput(tab, "abTest", "Set group", text =>
        {
            if (!IsNumber(text, out var group))
                return;
            ZGameRuntime.UserData.abTestGroup = group;
            Tell($"The player belongs to group {group}");
        });
    }

    private void AddItem(string itemId, string itemCount)
    {
        if (!IsItem(itemId, itemCount, out var item, out var count))
            return;
        GetEventComp().Send(UserAddItemsWithAnim.Create(item.Id, count, ResourceSlot.Debug, Vector3.Zero, null));
        Tell($"{count} of item {item.Id} added");
    }

    private void ReduceItem(string itemId, string itemCount)
    {
        // Unlike adding, this learns at once whether it worked: Pay returns false when the player
        // can't afford the count, and the answer follows from that.
        if (IsItem(itemId, itemCount, out var item, out var count))
            Tell(ZWallet.Pay(item.Id, count, ResourceSlot.Debug) ? $"{count} of item {item.Id} taken" : $"Nothing taken: the player has less than {count} of item {item.Id}");
    }

    private void SetLevel(string text)
    {
        if (!IsNumber(text, out var level) || !IsLevel(level, 1))
            return;
        GoToLevel(level);
        // Ids start at 0 here: level 5 gives three stars to ids 0 to 4.
        for (var id = 0; id < level; id++)
            ZGameRuntime.UserData.m3UserData.UpdateStarCount(id, 3);
        Tell($"The player is at level {level}");
    }

    /// <summary>
    /// Shared by the level command and the rich player. It checks no range, so callers must pass a
    /// level that exists. For level 10 the event goes out first, then 9 is stored as finished, then
    /// 10 as the level.
    /// </summary>
    private void GoToLevel(int level)
    {
        GetEventComp().Send(DebugLevel.Create(level));
        // Whoever hears of the new level compares it with what was won.
        ZGameRuntime.UserData.SetFinishedLevel(level - 1);
        ZGameRuntime.UserData.SetLevel(level);
    }

    private void RaiseTarget(string name, string levels)
    {
        // The level field is checked before the name is looked up, so a bad number is reported
        // even when the name is wrong too.
        if (!IsNumber(levels, out var delta))
            return;
        // By the player's word for it, or by the name that the game's files have.
        var row = ZTableManager.Instance.GetM3Goal().entries
            .FirstOrDefault(goal => new[] { ZLocalizationManager.Instance.Translate(goal.Title), goal.Id.ToString() }.Contains(name.Trim(), StringComparer.OrdinalIgnoreCase));
        var progress = ZGameRuntime.UserData.m3UserData;
        if (row is null)
        {
            Tell($"Nothing done: no target is called \"{name}\"");
        }
        else if (!progress.IsTargetUnlocked(row.Id.ToString()))
        {
            Tell($"Nothing done: the player doesn't know {row.Id} yet");
        }
        else
        {
            progress.ChangeTargetLevel(row.Id.ToString(), delta);
            // Read back from the record, so the answer shows the level that the target now has and
            // not the number typed.
            Tell($"{row.Id} has level {progress.GetTargetLevel(row.Id.ToString())}");
        }
    }

    private void AddSkill(string name)
    {
        var row = ZTableManager.Instance.GetSkill().entries.FirstOrDefault(skill => skill.Id.ToString().Equals(name.Trim(), StringComparison.OrdinalIgnoreCase));
        if (row is null)
        {
            Tell($"Nothing done: there is no skill \"{name}\"");
            return;
        }
        var targets = ZGameRuntime.UserData.m3UserData.targetUnlock.Keys;
        // A target without an entry in SkillDic has no skills yet and counts as having room. A
        // player who knows no targets gets the refusal as well, since Any is false for an empty
        // list.
        if (!targets.Any(static target => !ZSkillHelper.SkillData.SkillDic.TryGetValue(target, out var skills) || skills.Count < ZTarImproveHelper.Max_Skill_Count))
            Tell("Nothing done: no target of the player's has room for a skill");
        else
            SendAndTell(DebugAddSkill.Create(row.Id), $"Skill {row.Id} added");
    }

    private void OpenLevelChest(string text)
    {
        // Level 0 is let through here, while SetLevel starts at 1.
        if (!IsNumber(text, out var level) || !IsLevel(level, 0))
            return;
        // The event carries no level, so the record must be changed before it is sent for
        // listeners to find the new state there.
        ZGameRuntime.UserData.levelChestData.ClaimChest(level);
        SendAndTell(LevelChestClaimed.Create(), $"The chests up to level {level} count as opened");
    }

    /// <summary>
    /// The caller's field is written only after all checks, so a refused text leaves the old value
    /// in force.
    /// </summary>
    private void SetColor(string text, float least, ref float value)
    {
        // NaN would slip through the range check below, because both comparisons with it are
        // false; IsFinite stops it here.
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out var percent) || !float.IsFinite(percent))
        {
            TellNoNumber(text);
            return;
        }
        // In the dark, or all grey, nobody would find this panel again.
        if (percent < least || percent > 300)
        {
            Tell($"Nothing done: it goes from {least} to 300");
            return;
        }
        if (!IsHeard<AdjustColor>())
            return;
        // value is one of the three fields itself, so it must be set before Create reads them.
        // From the start values, 150 for brightness sends 150, 100, 100.
        value = percent;
        SendAndTell(AdjustColor.Create(_brightness, _saturation, _contrast), $"Brightness {_brightness}, saturation {_saturation}, contrast {_contrast}");
    }

    private bool IsNumber(string text, out int number)
    {
        // Negative numbers and spaces around the digits are accepted, so callers check the range
        // where it matters. Text such as "3000000000" is too big for an int and fails like a word
        // does, with number set to 0.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out number))
            return true;
        TellNoNumber(text);
        return false;
    }

    private void TellNoNumber(string text) => Tell(text.Trim() == "" ? "Nothing done: type a number first" : $"Nothing done: \"{text}\" is no number that fits");

    /// <summary>
    /// Both ends are allowed: with least 1 and a last level of 600, 1 and 600 pass, 0 and 601
    /// don't.
    /// </summary>
    private bool IsLevel(int level, int least)
    {
        if (level >= least && level <= LastLevel())
            return true;
        Tell($"Nothing done: levels go from {least} to {LastLevel()}");
        return false;
    }

    /// <summary>
    /// Takes the last row for the highest level, so the table must be in order of Id and must not
    /// be empty.
    /// </summary>
    private static int LastLevel() => ZTableManager.Instance.GetLevel().entries[^1].Id;

    /// <summary>
    /// Use item only after a true result; on false it is null. The checks stop at the first
    /// failure, so just one complaint is shown.
    /// </summary>
    private bool IsItem(string itemId, string itemCount, out ZTableItem.Entry item, out int count)
    {
        (item, count) = (null!, 0);
        if (!IsNumber(itemId, out var id) || !IsNumber(itemCount, out count))
            return false;
        if (ZTableManager.Instance.GetItemByID(id) is not { } row || !ZWallet.CanHold(row))
        {
            Tell($"Nothing done: there is no item {id} that a player can hold");
            return false;
        }
        item = row;
        if (count > 0)
            return true;
        Tell("Nothing done: the count must be above 0");
        return false;
    }

    /// <summary>
    /// Asked before sending, so that the answer doesn't claim an effect when no listener is there
    /// to bring it about.
    /// </summary>
    private bool IsHeard<T>() where T : ZGameEvent
    {
        if (ZEventManager.Instance.IsHeard<T>())
            return true;
        Tell($"Nothing done: nobody hears {typeof(T).Name} yet");
        return false;
    }

    /// <summary>
    /// The text for done is built before the event goes out, so it can't show anything that the
    /// listeners change.
    /// </summary>
    private void SendAndTell(ZGameEvent order, string done)
    {
        GetEventComp().Send(order);
        Tell(done);
    }
}
