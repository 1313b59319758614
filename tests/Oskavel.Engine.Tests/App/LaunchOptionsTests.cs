/*
 * Checks what `LaunchOptions.Parse` makes of a list of arguments: the options as a whole, the
 * defaults and the messages for bad input.
 */
using Oskavel.Engine.App;

namespace Oskavel.Engine.Tests.App;

public class LaunchOptionsTests
{
    [Fact]
    public void A_command_line_is_read_in_any_order()
    {
        LaunchOptions options = LaunchOptions.Parse(
            ["--picture", "a b.png", "--dev", "--size", "720x1280", "--frames", "30", "--data", "/tmp/player"]);

        options.ShouldBe(new LaunchOptions
        {
            IsDeveloperMode = true,
            DataFolder = "/tmp/player",
            Width = 720,
            Height = 1280,
            IsSizeGiven = true,
            Frames = 30,
            Picture = "a b.png",
        });
        LaunchOptions.Parse([]).ShouldBe(new LaunchOptions());
        // A picture without a number of frames implies a single one.
        LaunchOptions.Parse(["--picture", "x.png"]).Frames.ShouldBe(1);
    }

    /// <summary>
    /// The line is split at each space, so "--data " yields an empty second argument, which counts
    /// as no value. Of two sides that are too long, the first is named.
    /// </summary>
    [Theory]
    [InlineData("--fullscreen", "There is no option --fullscreen.")]
    [InlineData("--data", "--data needs a value.")]
    [InlineData("--data ", "--data needs a value.")]
    [InlineData("--size 100000x100000", "--size can't be 100000; a side has at most 8192 pixels.")]
    [InlineData("--size 1280", "--size can't be 1280; write it like 1280x720.")]
    [InlineData("--size 0x720", "--size can't be 0.")]
    [InlineData("--frames -1", "--frames can't be -1.")]
    public void What_makes_no_sense_is_named(string line, string message) =>
        Should.Throw<FormatException>(() => LaunchOptions.Parse(line.Split(' '))).Message.ShouldBe(message);
}
