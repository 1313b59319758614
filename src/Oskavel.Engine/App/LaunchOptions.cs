using System.Globalization;

namespace Oskavel.Engine.App;

/// <summary>The program's command-line options.</summary>
public sealed record LaunchOptions
{
    public const string Help =
        """
        Options:
          --dev              developer mode
          --data DIR         keep the player's data in this folder
          --size WxH         size of the window, such as 1280x720
          --frames N         play N frames of a sixtieth of a second, then quit
          --picture FILE     save the last frame as a PNG; after one frame unless --frames says more
          --help             show this text
        """;

    /// <summary>In pixels: enough for an 8K display, and within what graphics drivers can draw into.</summary>
    private const int LongestSide = 8192;

    /// <summary>Opens the developer menu and all that belongs to it.</summary>
    public bool IsDeveloperMode { get; init; }

    /// <summary>Null for the platform's own place.</summary>
    public string? DataFolder { get; init; }

    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>The player has asked for exactly that size. Otherwise the window is larger where the desktop enlarges what it shows.</summary>
    public bool IsSizeGiven { get; init; }

    /// <summary>Quits after so many frames; null plays on until the player leaves.</summary>
    public int? Frames { get; init; }

    /// <summary>The file that takes a picture of the last frame.</summary>
    public string? Picture { get; init; }

    public bool IsHelpWanted { get; init; }

    /// <summary>
    /// Parses a command line. Throws a <see cref="FormatException"/> with a plain message for an invalid argument.
    /// </summary>
    public static LaunchOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LaunchOptions();
        using IEnumerator<string> words = arguments.GetEnumerator();
        while (words.MoveNext())
        {
            string option = words.Current;
            options = option switch
            {
                "--dev" => options with { IsDeveloperMode = true },
                "--data" => options with { DataFolder = Value() },
                "--size" => WithSize(Value()),
                "--frames" => options with { Frames = Count(Value()) },
                "--picture" => options with { Picture = Value(), Frames = options.Frames ?? 1 },
                "--help" or "-h" => options with { IsHelpWanted = true },
                _ => throw new FormatException($"There is no option {option}."),
            };

            string Value() => words.MoveNext() && !string.IsNullOrWhiteSpace(words.Current)
                ? words.Current
                : throw new FormatException($"{option} needs a value.");

            int Count(string text) =>
                int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int count) && count > 0
                    ? count
                    : throw new FormatException($"{option} can't be {text}.");

            int Side(string text) => Count(text) is <= LongestSide and int pixels
                ? pixels
                : throw new FormatException($"{option} can't be {text}; a side has at most {LongestSide} pixels.");

            LaunchOptions WithSize(string text) => text.Split('x') is [string width, string height]
                ? options with { Width = Side(width), Height = Side(height), IsSizeGiven = true }
                : throw new FormatException($"{option} can't be {text}; write it like 1280x720.");
        }

        return options;
    }
}
