/*
 * Turns the words of the command line into one object that the rest of the program asks. Read goes
 * through them once from left to right; its local functions look at the next word and move the
 * shared index past each value they take. The order of options is free, and one given twice keeps
 * its last value. What was not named keeps its default, often null, so that the reader can choose
 * his own. Whether options fit together is not checked here.
 */
using System.Globalization;

namespace Orvane.Desktop;

/// <summary>What was asked for on the command line.</summary>
internal sealed class Arguments
{
    /// <summary>
    /// Written by hand: a new option or another default must be changed here as well as in the
    /// switch and the properties, such as the 300 of Games.
    /// </summary>
    public const string Help = """
        Orvane

          --level N           opens level N at once
          --editor [LEVEL]    the level editor, with a level if one is named
          --stage PATH        shows one template alone, with sample data: Dialogs/Main_Quit_Dialog
          --capture FILE      saves a picture instead of opening a window
          --capture-all DIR   saves a picture of every dialog and of the game itself
          --check             checks the tables and what they name, without a window
          --bot LEVELS        lets two players, a careful and a careless one, play levels and tells how good they are:
                              7, 61-70, all, or level files
          --games N           how often each of them plays each level (300)
          --seed S            where their chances begin: the same seed gives the same games (1)
          --rules DIR         runs the rule tests of a folder (*.unit)
          --size WIDTHxHEIGHT of the pictures or the window (1280x720)
          --after SECONDS     how long the game runs before its picture is taken
          --lang CODE         language in place of the system's: zh, en
          --dev               a development run: F10 opens the debug panel, and the data lie in a folder of their own
          --data DIR          the player's folder in place of the system's
          --help              this text
        """;

    /// <summary>0 for the usual start.</summary>
    public int Level { get; private set; }
    public bool Editor { get; private set; }

    /// <summary>The level file with which the editor begins.</summary>
    public string? EditedLevel { get; private set; }
    public string? Stage { get; private set; }
    public string? Capture { get; private set; }
    public string? CaptureAll { get; private set; }
    public bool Check { get; private set; }
    /// <summary>
    /// The words as they were typed, ranges not yet taken apart. Null if not asked for, else at
    /// least one.
    /// </summary>
    public IReadOnlyList<string>? Bot { get; private set; }
    public int Games { get; private set; } = 300;
    public int Seed { get; private set; } = 1;
    public string? Rules { get; private set; }
    /// <summary>
    /// Null leaves the choice to the user of the value; Captures then takes 1280 × 720.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }
    /// <summary>
    /// Null rather than a number, since Captures waits 14 seconds for the game but 1.5 for a
    /// template.
    /// </summary>
    public float? After { get; private set; }
    public string? Language { get; private set; }
    /// <summary>
    /// Set by --dev, and by --editor too.
    /// </summary>
    public bool Development { get; private set; }
    public string? Data { get; private set; }
    public bool HelpWanted { get; private set; }

    /// <exception cref="ArgumentException">Tells in a line what is wrong.</exception>
    public static Arguments Read(string[] words)
    {
        var read = new Arguments();
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            switch (word)
            {
                // At least 1, because 0 already stands for no level.
                case "--level": read.Level = ReadNumber(Next(), 1); break;
                // The level may be left out: in "--editor --size 800x600" the next word is an
                // option, so EditedLevel stays null.
                case "--editor": (read.Editor, read.Development, read.EditedLevel) = (true, true, HasValue() ? Next() : null); break;
                case "--stage": read.Stage = Next().Trim('/'); break;
                case "--capture": read.Capture = Next(); break;
                case "--capture-all": read.CaptureAll = Next(); break;
                case "--check": read.Check = true; break;
                case "--bot": read.Bot = NextAll(); break;
                case "--games": read.Games = ReadNumber(Next(), 1); break;
                // Any int will do, negative ones too: "-5" has a single dash and so passes as a
                // value.
                case "--seed": read.Seed = ReadNumber(Next(), int.MinValue); break;
                case "--rules": read.Rules = Next(); break;
                case "--size": read.Size = ReadSize(Next()); break;
                case "--after": read.After = ReadSeconds(Next()); break;
                case "--lang": read.Language = Next(); break;
                case "--dev": read.Development = true; break;
                case "--data": read.Data = Next(); break;
                // Reading goes on, so an unknown word after it still throws.
                case "--help" or "-h": read.HelpWanted = true; break;
                default: throw new ArgumentException($"{word} is not known; --help lists what is");
            }

            // A word with two dashes in front counts as an option, never as a value. The last word
            // has nothing after it.
            bool HasValue() => i + 1 < words.Length && !words[i + 1].StartsWith("--", StringComparison.Ordinal);

            // For "--bot 7 61-70 --games 50" it takes 7 and 61-70 and leaves the index on 61-70;
            // the loop's own step then reaches --games.
            string[] NextAll()
            {
                var all = new List<string> { Next() };
                while (HasValue())
                    all.Add(words[++i]);
                return [.. all];
            }

            // Moves the index, so the loop does not read the value as an option. The message can
            // still name the option, as word was stored before.
            string Next() => HasValue()
                ? words[++i] : throw new ArgumentException($"{word} needs a value");
        }
        return read;
    }

    /// <summary>
    /// Needs exactly two whole numbers from 1 to 16384 around a small x: "1280X720" and
    /// "1280x720x2" are both refused.
    /// </summary>
    private static (int, int) ReadSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height) && width is > 0 and <= 16384 && height is > 0 and <= 16384
            ? (width, height) : throw new ArgumentException($"{text} is no size like 1280x720");
    }

    /// <summary>
    /// Numbers too large for an int fail to parse and get the same message as those below the
    /// least.
    /// </summary>
    private static int ReadNumber(string text, int least) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least ? number : throw new ArgumentException($"{text} is no such number");

    /// <summary>
    /// Reads a decimal point whatever the system's language. NaN fails the comparison and is
    /// refused, as is 3600 itself.
    /// </summary>
    private static float ReadSeconds(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 3600 ? seconds : throw new ArgumentException($"{text} is no time in seconds");
}
