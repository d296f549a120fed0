using System.Text.Json;

namespace ZMatch3Editor;

/// <summary>One rule test: a level, moves, and what must be on the board afterwards. The field names are the keys of the file.</summary>
public sealed class ZUnitTestData
{
    public enum ActionType
    {
        /// <summary>Swaps "from" with "to".</summary>
        Move,

        /// <summary>Double tap on "from".</summary>
        Tap,
    }

    public enum GoalType
    {
        /// <summary>The level was won.</summary>
        Success,

        /// <summary>The board holds exactly so many pieces of a kind.</summary>
        ElementCount,
    }

    public sealed class TestAction
    {
        public string actionName = "";
        public ActionType action;
        public ZCoordinate from;
        public ZCoordinate to;
    }

    public sealed class TestGoal
    {
        public string typeName = "";
        public GoalType type;
        public string elementName = "";
        public ZElementName element;
        public int elementCount;
    }

    /// <summary>The level file, in the folder of the test.</summary>
    public string levelName = "";
    public string description = "";

    /// <summary>Off: nothing falls and nothing enters, so that counts are exact.</summary>
    public bool canDrop;
    public TestAction[] actions = [];
    public TestGoal[] goals = [];

    /// <summary>Reads a test file. Throws for text that is no test.</summary>
    public static ZUnitTestData FromJson(string text)
    {
        var data = JsonText.Read<ZUnitTestData>(text, ZEraseMapData.format);
        data.Init();
        return data;
    }

    /// <summary>Turns the names of the file into values.</summary>
    public void Init()
    {
        foreach (var action in actions ??= [])
            action.action = Enum.Parse<ActionType>(action.actionName, true);
        foreach (var goal in goals ??= [])
        {
            goal.type = Enum.Parse<GoalType>(goal.typeName, true);
            if (!string.IsNullOrEmpty(goal.elementName))
                goal.element = Enum.Parse<ZElementName>(goal.elementName, true);
        }
    }
}
