/*
 * Tests the tutorial lessons in two ways. CheckStep judges each step by its data, the texts and
 * the templates, while CheckMoves tries the lesson on many seeded openings of its level.
 * CheckTutorials drives both and reads the templates once for all steps. LevelOf decides on which
 * level a lesson is tried.
 */
using ZMatch3Editor;

namespace Orvane;

// Tutorials: a step that can't end holds the player for good, and a move that fails teaches nothing.
public sealed partial class ContentCheck
{
    private const int Openings = 50, MostHoles = 4;
    private const int LongestEnglish = 40, LongestChinese = 16;

    private void CheckTutorials()
    {
        var lessons = Lesson.ReadAll(_resources);
        if (lessons.Count == 0)
            return;
        foreach (var file in Lesson.FindUnnamed(_resources))
            _faults.Add($"{file}: nobody shows it until IntroName has its name");
        var layouts = ReadLayouts();
        // Shared by all lessons, so a step name may not come back in another lesson, not even in
        // other case.
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var lesson in lessons)
        {
            if (lesson.Steps.Length == 0)
                _faults.Add($"{lesson.Name}: has no step");
            foreach (var step in lesson.Steps)
                CheckStep(lesson, step, names, layouts);
        }
        var files = new LevelFiles(Path.GetDirectoryName(_resources)!);
        // Lessons without a step on the board are left out, and with them those without any step,
        // which LevelOf relies on.
        foreach (var lesson in lessons.Where(lesson => Array.Exists(lesson.Steps, step => step.IsOnBoard)))
            CheckMoves(lesson, files);
    }

    private void CheckStep(Lesson lesson, Lesson.Step step, HashSet<string> names, List<string> layouts)
    {
        Expect(step.Name != "" && names.Add(step.Name), "every step needs a name of its own");
        Expect(Enum.TryParse<TriggerType>(step.Cause, out _), $"\"{step.Cause}\" begins nothing");
        if (step.Words != "")
        {
            foreach (var (language, most) in new[] { ("en", LongestEnglish), ("chs", LongestChinese) })
            {
                var text = _texts[language].GetEntryByID(step.Words)?.strCol[1];
                Expect(text is not null, $"there is no text \"{step.Words}\" in {language}");
                // A missing text passes, as the line above has reported it.
                Expect(text is null || text.Length <= most, $"\"{text}\" is no short line");
            }
        }
        // A step is marked when its name stands in a template, in the same case.
        var isMarked = layouts.Exists(layout => layout.Contains(step.Name, StringComparison.Ordinal));
        // Three ways out are enough, each by itself: a tap, a board step with something to touch,
        // or a marked control.
        Expect(step.EndsWithTap || step.IsOnBoard && step.Touchable.Count > 0 || isMarked, "no control ends it");
        Expect(!step.HasHand || step.IsOnBoard || isMarked || step.EndsWithTap, "there is no control for its hand");
        Expect(!step.EndsWithImprovement || isMarked, "the improve button doesn't know it");
        // Both kinds share the limit: 3 touchable and 2 shown parts make 5, one too many.
        Expect(step.Touchable.Count + step.Shown.Count <= MostHoles, $"only {MostHoles} parts of the board can be bright");

        void Expect(bool sound, string cause)
        {
            if (!sound)
                _faults.Add($"{lesson.Name}, step {step.Name}: {cause}");
        }
    }

    private void CheckMoves(Lesson lesson, LevelFiles files)
    {
        var level = LevelOf(lesson);
        if (_tables.GetLevelByID(level) is not { } row || !files.Exists(row.LevelFile))
        {
            _faults.Add($"{lesson.Name}: there is no level {level}");
            return;
        }
        for (var seed = 1; seed <= Openings; seed++)
        {
            // Both random sources are seeded before the level is read, so the number in the fault
            // is enough to repeat an opening.
            ZEraseRandom.Seed(seed);
            SharedRandom.Seed(seed);
            // No fault from TryOn means the opening went well. The first bad one ends the lesson,
            // which gives one line instead of up to 50.
            if (lesson.TryOn(files.Read(row.LevelFile), level) is not { } fault)
                continue;
            _faults.Add($"{lesson.Name}, level {level}, opening {seed} of {Openings}: {fault}");
            return;
        }
    }

    /// <summary>
    /// Without a booster, the first step decides: a Param of "12" means level 12, and one that is
    /// no number leaves it to Level. With a booster it is the level that unlocks it. Where that row
    /// is missing the result is 0, which CheckMoves looks up like any other level.
    /// </summary>
    private int LevelOf(Lesson lesson) => lesson.Booster switch
    {
        "" => int.TryParse(lesson.Steps[0].Param, out var level) ? level : lesson.Steps[0].Level,
        ZEraseDefine.BOOSTER_IN_PLANE => _tables.GetGameConfigByID("group01")?.PlaneUnlockLevel ?? 0,
        var booster => _tables.GetBoosterByID(booster)?.UnlockLevel ?? 0,
    };

    /// <summary>Every template that can carry markers: all but the tutorials themselves.</summary>
    private List<string> ReadLayouts() => [.. Directory.EnumerateFiles(_resources, "*.xml", SearchOption.AllDirectories)
        .Where(file => !file.Contains("Prefabs/Intro/Intro_")).Select(File.ReadAllText)];
}
