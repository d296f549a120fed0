/*
 * Reads tutorial templates straight from their XML and plays them on a board to see whether they
 * still work. ReadAll turns each template that IntroName knows into a lesson, whose steps wrap
 * their XML elements. TryOn hands the steps that lie on the board, in order, to one LessonTrial,
 * which makes the moves and says what goes wrong.
 */
using System.Globalization;
using System.Xml.Linq;
using ZMatch3Editor;

namespace Orvane;

/// <summary>A tutorial as its template writes it, read without a running game.</summary>
internal sealed class Lesson
{
    /// <summary>
    /// Attributes are parsed at each access, not on loading, so a malformed number throws only when
    /// its property is read.
    /// </summary>
    public sealed class Step(XElement element)
    {
        public string Name => Text("stepName");
        public string Words => Text("msgTID");
        public string Cause => Text("triggerType", nameof(TriggerType.DialogPush));
        public string Param => Text("triggerParam");
        public bool EndsWithTap => Is("tapContinue");
        public bool EndsWithImprovement => Is("endsWithImprovement");
        public bool HasHand => Is("showHand");
        public bool IsOnBoard => Is("isOnMapboard");
        public int Level => int.Parse(Text("level", "0"));
        public HandAnim Gesture => Enum.Parse<HandAnim>(Text("handAnim", nameof(HandAnim.Tap)));
        public List<Vector4> Touchable => Areas("clickableCoords");
        public List<Vector4> Shown => Areas("inClickableCoords");

        public ZCoordinate Hand
        {
            get
            {
                // Exactly one space may part the numbers: a second would leave an empty part,
                // which int.Parse rejects.
                var parts = Text("handCellCoordinate", "-1 -1").Split(' ');
                return new(int.Parse(parts[0]), int.Parse(parts[1]));
            }
        }

        /// <summary>
        /// Only the exact text "true" counts; "True" and "1" read as false.
        /// </summary>
        private bool Is(string name) => Text(name) == "true";

        private string Text(string name, string other = "") => element.Attribute(name)?.Value ?? other;

        /// <summary>
        /// "2 3 1 2;4 4 1 1" gives two areas. An area with fewer than four numbers throws; no
        /// attribute gives an empty list.
        /// </summary>
        private List<Vector4> Areas(string name) => [.. Text(name).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(area =>
        {
            var n = Array.ConvertAll(area.Split(' ', StringSplitOptions.RemoveEmptyEntries), part => float.Parse(part, CultureInfo.InvariantCulture));
            return new Vector4(n[0], n[1], n[2], n[3]);
        })];
    }

    private const string Folder = "Prefabs/Intro";

    public required string Name { get; init; }
    public required Step[] Steps { get; init; }

    /// <summary>What the whole tutorial is about, if that is a booster.</summary>
    public string Booster => Steps[0].Cause == nameof(TriggerType.BoosterUnlock) ? Steps[0].Param : "";

    public static List<Lesson> ReadAll(string resources)
    {
        var folder = Path.Combine(resources, Folder);
        if (!Directory.Exists(folder))
            return [];
        return [.. Enum.GetNames<IntroName>().Select(name => (name, file: Path.Combine(folder, name + ".xml"))).Where(one => File.Exists(one.file)).Select(one =>
            new Lesson { Name = one.name, Steps = [.. XDocument.Load(one.file).Descendants(nameof(ZIntroBase)).Select(element => new Step(element))] })];
    }

    /// <summary>Templates of tutorials that the game doesn't know.</summary>
    public static IEnumerable<string> FindUnnamed(string resources) =>
        Directory.EnumerateFiles(Path.Combine(resources, Folder), "Intro_*.xml").Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => name != "Intro_Dialog" && !Enum.IsDefined(typeof(IntroName), name));

    /// <summary>
    /// Z and W count cells from the corner X, Y: the area 2 3 1 2 gives (2, 3) and (2, 4). Cells
    /// that areas share are kept once.
    /// </summary>
    public static HashSet<ZCoordinate> CellsOf(IEnumerable<Vector4> areas)
    {
        var cells = new HashSet<ZCoordinate>();
        foreach (var area in areas)
        {
            for (var x = 0; x < area.Z; x++)
            {
                for (var y = 0; y < area.W; y++)
                    cells.Add(new((int)area.X + x, (int)area.Y + y));
            }
        }
        return cells;
    }

    /// <summary>Follows the hand on a board as one game begins with it. Answers what did not come true.</summary>
    public string? TryOn(ZEraseMapData board, int level)
    {
        using var game = new LessonTrial(board, level, Booster == ZEraseDefine.BOOSTER_IN_PLANE);
        string armed = "", fault = "";
        foreach (var step in Steps)
        {
            // A step off the board makes no move; it only arms the lesson's booster, if there is
            // one, for the next move.
            if (!step.IsOnBoard)
            {
                armed = Booster;
                continue;
            }
            if (game.Make(new(step.Gesture, step.Hand, CellsOf(step.Touchable.Concat(step.Shown)), armed)) is { } wrong)
                return $"{step.Name}: {wrong}";
            // Remembered rather than returned, so that a later move that fails outright is
            // reported instead.
            if (Booster == "" && fault == "" && step == Steps[0] && game.followers > 0)
                fault = $"{step.Name}: another match goes off behind it";
            // One move uses the booster up. Left armed, it would spare the next move the check
            // that a round began.
            armed = "";
        }
        // A booster still armed here had no move after it, so no gain is expected of the lesson.
        return fault != "" ? fault : game.hasPaidOff || armed != "" ? null : "it gains nothing that the level asks for";
    }
}
