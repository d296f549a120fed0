/*
 * Plays each tutorial with a newcomer put at the level where it begins and waits until the user
 * data records it as finished. Lessons supplies one run per level, with the lessons that must be
 * recorded there. While the person plays, LooksRight examines each new step in two languages,
 * using Place and Overlap to compare screen areas. A second test covers the owl in the dialog
 * after a loss.
 */
namespace Orvane.Game.Tests;

/// <summary>Every tutorial, from what begins it to the record, by somebody who only does what the hand shows.</summary>
public sealed class LessonTests
{
    /// <summary>The level of the player, and what he learns there.</summary>
    public static TheoryData<int, IntroName[]> Lessons => new()
    {
        { 1, [IntroName.Intro_Level_1] },
        { 2, [IntroName.Intro_Level_2] },
        { 3, [IntroName.Intro_Level_3] },
        { 4, [IntroName.Intro_Level_4] },
        { 5, [IntroName.Intro_Improve_Unlock, IntroName.Intro_Improve_Tutorial, IntroName.Intro_Unlock_Skill, IntroName.Intro_Level_5] },
        { 6, [IntroName.Intro_Chest_Unlock, IntroName.Intro_Improve_Again_Tip, IntroName.Intro_Improve_Again] },
        { 7, [IntroName.Intro_Level_7] },
        { 9, [IntroName.Intro_Level_9] },
        { 11, [IntroName.Intro_Level_11] },
        { 14, [IntroName.Intro_Level_14] },
        { 16, [IntroName.Intro_Level_16] },
        { 18, [IntroName.Intro_Level_18] },
        { 20, [IntroName.Intro_Level_20] },
        { 22, [IntroName.Intro_Recommend_Level] },
        { 23, [IntroName.Intro_Level_23] },
        { 26, [IntroName.Intro_Level_26] },
        { 28, [IntroName.Intro_Level_28] },
        { 30, [IntroName.Intro_Level_30] },
        { 31, [IntroName.Intro_Owl_Shop_Tutorial] },
        { 32, [IntroName.Intro_Level_List_Unlock, IntroName.Intro_Pass_Level_Unlock, IntroName.Intro_Level_List_Shard, IntroName.Intro_Level_32] },
        { 33, [IntroName.Intro_Level_33] },
        { 35, [IntroName.Intro_Level_35] },
        { 45, [IntroName.Intro_Level_45] },
        { 61, [IntroName.Intro_Level_61] },
        { 69, [IntroName.Intro_Level_69] },
        { 83, [IntroName.Intro_Level_83] },
        { 101, [IntroName.Intro_Level_101] },
        { 123, [IntroName.Intro_Level_123] },
        { 145, [IntroName.Intro_Level_145] },
        { 172, [IntroName.Intro_Level_172] },
        { 184, [IntroName.Intro_Level_184] },
    };

    /// <summary>
    /// A level with several lessons is done only when all of them are recorded, in whatever order
    /// they come.
    /// </summary>
    [Theory]
    [MemberData(nameof(Lessons))]
    public void The_hand_leads_from_the_beginning_to_the_record(int level, IntroName[] lessons)
    {
        using var person = Person.At(level, isNewcomer: true);
        var steps = new HashSet<string>();
        // The look callback runs again and again during play, and shownStep may be null between
        // steps. Add returns false for a name already seen, so a step is examined only once.
        person.PlayUntil(() => Array.TrueForAll(lessons, ZGameRuntime.UserData.introData.IsIntroFinished), look: () =>
        {
            if (Person.Lesson?.shownStep is { } step && steps.Add(step.stepName))
                LooksRight(person, step);
        });
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// The dialog is pushed by hand for level 9, so no level has to be lost. While the lesson
    /// speaks, its owl is shown and the dialog's own is hidden; following the hand brings the
    /// latter back.
    /// </summary>
    [Fact]
    public void After_a_loss_the_owl_that_explains_takes_the_place_of_the_sorry_one()
    {
        using var person = Person.At(9, isNewcomer: true);
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        ((ZGameLevelStartDialog)ZUIManager.Instance.PushDialog("Game_Lose_Restart_Dialog")!).Init(ZGameMode.NORMAL, 9, false);
        var sorry = Person.Find("owl").Object;
        person.WaitUntil(() => Person.Lesson?.shownStep is not null);
        person.Wait(0.1f);
        Assert.Equal((true, false), (Person.Lesson!.owl.Active, sorry.Active));
        person.FollowHand();
        person.WaitUntil(() => sorry.Active);
    }

    // In both languages the words are there, and neither they nor the owl lie over what is meant.
    private static void LooksRight(Person person, ZIntroBase step)
    {
        var lesson = Person.Lesson!;
        // The loop ends with CHS, so play goes on in that language until the next step is
        // examined.
        foreach (var language in new[] { "EN", "CHS" })
        {
            ZLocalizationManager.Instance.CurrentLang = language;
            person.Game.Host.Play(1);
            // A step without words has nothing to translate and no bubble to judge.
            if (step.msgTID == "")
                continue;
            Assert.Equal(ZLocalizationManager.Instance.Translate(step.msgTID), lesson.msg.Text);
            // If Translate gave back the id itself, the comparison above would still pass; this
            // one would not.
            Assert.NotEqual(step.msgTID, lesson.msg.Text);
            // Where an owl sits already it speaks itself.
            Assert.Equal(Person.Sees is not ("Main_Home_Dialog" or "Main_Owl_Shop_Dialog"), lesson.owl.Active);
            Rect[] words = [Place(lesson.bubble), Place((RectNode)lesson.owl.Node)];
            // The places meant are the areas listed by the mask and the mask's own opening; an
            // empty one overlaps nothing.
            Rect[] meant = [.. lesson.introMask.coordRectList, lesson.introMask.GetMaskRectUnderCanvas()];
            Assert.All(meant, place => Assert.All(words, word => Assert.False(Overlap(place, word), $"{step.stepName}: words over the place meant")));
        }
    }

    /// <summary>
    /// Both sides are measured relative to the canvas, otherwise nodes with different parents could
    /// not be compared.
    /// </summary>
    private static Rect Place(RectNode node) => CommonUtils.GetRelativeBoundRect(Scene.Find("Canvas")!.Node, node);

    /// <summary>
    /// Only the first area is tested for being empty, so pass the place meant first. Touching edges
    /// don't count: an area from 0 to 100 and one that begins at 100 are apart.
    /// </summary>
    private static bool Overlap(Rect a, Rect b) => a is { Width: > 0, Height: > 0 }
        && a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;
}
