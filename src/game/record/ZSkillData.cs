using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The skills won by improving targets. Targets and skills are kept by name.</summary>
public sealed class ZSkillData(ZUserData record) : ZUserDataPart<ZSkillData>(record)
{
    [ZUserDataField] private Dictionary<string, List<SkillDataItem>> _skillDic = [];
    [ZUserDataField(IsCount = true)] private Dictionary<string, int> _unlockSkillFailedDic = [];
    [ZUserDataField(IsCount = true)] private int _improveTimes;
    [ZUserDataField(IsCount = true)] private int _improveOperationCount;

    public Dictionary<string, List<SkillDataItem>> SkillDic => _skillDic;

    /// <summary>Skills won plus levels added; the next unlock takes its row of the skill-open table.</summary>
    public int improveTimes
    {
        get => _improveTimes;
        set
        {
            _improveTimes = value;
            Save();
        }
    }

    /// <summary>Skills won plus attempts failed; the next attempt takes its row of the improve-times table.</summary>
    public int improveOperationCount => _improveOperationCount;

    public bool IsTargetHasSkill(string target) => _skillDic.TryGetValue(target, out var skills) && skills.Count > 0;

    public void UnlockSkillSuccess(string target, string skillType)
    {
        _unlockSkillFailedDic.Remove(target);
        if (AddSkill(target, skillType))
            _improveTimes++;
        _improveOperationCount++;
        Save();
    }

    public void AddSkillLevelSuccess(string target, int index)
    {
        _unlockSkillFailedDic.Remove(target);
        if (_skillDic.TryGetValue(target, out var skills))
        {
            skills[index].level = Math.Min(ZTarImproveHelper.Max_Skill_Level, skills[index].level + 1);
            _improveTimes++;
        }
        Save();
    }

    public void UnlockSkillFailed(string target)
    {
        _unlockSkillFailedDic[target] = _unlockSkillFailedDic.GetValueOrDefault(target) + 1;
        _improveOperationCount++;
        Save();
    }

    public void AddSkillLevelFailed(string target) => UnlockSkillFailed(target);

    public void RemoveLastSkill(string target)
    {
        if (!IsTargetHasSkill(target))
            return;
        _skillDic[target].RemoveAt(_skillDic[target].Count - 1);
        Save();
    }

    /// <summary>Failed attempts of a target since its last success.</summary>
    public int GetUnlockSkillFailedCount(ZLvTarget target) => _unlockSkillFailedDic.GetValueOrDefault(target.ToString());

    public void ClearSkill()
    {
        _skillDic.Clear();
        Save();
    }

    public void Save() => userData.NotifyDataChange();

    /// <summary>Gives a target one more skill of level 1; false when all its places are taken.</summary>
    internal bool AddSkill(string target, string skillType)
    {
        if (!_skillDic.TryGetValue(target, out var skills))
            _skillDic[target] = skills = [];
        if (skills.Count >= ZTarImproveHelper.Max_Skill_Count)
            return false;
        skills.Add(new SkillDataItem { level = 1, skillType = skillType });
        return true;
    }
}

/// <summary>One skill of a target.</summary>
public sealed class SkillDataItem : JsonUserData
{
    public int level;
    public string skillType = "";

    protected override JsonObject Write() => new() { ["level"] = level, ["skillType"] = skillType };

    protected override void Read(JsonObject json)
    {
        level = json["level"].ToCount();
        skillType = json["skillType"]?.ToString() ?? "";
    }
}
