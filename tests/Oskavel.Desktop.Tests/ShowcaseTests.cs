/*
 * Runs the showcase's scenes in a bare Runtime, with neither window nor drawing, and steps it by
 * hand. One test looks for logged faults, the other for what a key press asks of the program.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Showcase;

namespace Oskavel.Desktop.Tests;

public class ShowcaseTests
{
    /// <summary>
    /// Taken from the stage's own list, so a scene added there is tested without a change here.
    /// </summary>
    public static IEnumerable<TheoryDataRow<string>> Names =>
        Stage.Scenes.Select(scene => new TheoryDataRow<string>(scene.Name));

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_scene_plays_without_a_window(string name)
    {
        using var runtime = new Runtime();
        List<LogLine> faults = [];
        // Listens before the scene opens, so that faults while it is built count too. Warnings
        // pass.
        runtime.LogSink.Written += line =>
        {
            if (line.Level is LogLevel.Error or LogLevel.Exception)
                faults.Add(line);
        };

        new Stage(runtime).Open(name);
        // 120 frames of 1/60 make two seconds of play.
        for (int frame = 0; frame < 120; frame++)
            runtime.Step(1f / 60);

        faults.ShouldBeEmpty();
    }

    /// <summary>The game stores what the scene has won, so the next scene would begin with it.</summary>
    [Fact]
    public void After_a_scene_of_the_whole_game_the_next_one_begins_anew()
    {
        using var runtime = new Runtime();
        var stage = new Stage(runtime);
        stage.Open("Game: Hud after a win");
        runtime.Input.Push(new KeyEvent(Key.PageDown, IsDown: true));
        // The key only waits in the input until a step handles it.
        runtime.Step(1f / 60);

        (stage.Following, runtime.Events.QuitRequested).ShouldBe(("Game: Hud at its fullest", true));
    }
}
