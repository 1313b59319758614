using Oskavel.Engine.App;
using Oskavel.Showcase;

namespace Oskavel.Desktop.Tests;

public class ShowcaseTests
{
    public static IEnumerable<TheoryDataRow<string>> Names =>
        Stage.Scenes.Select(scene => new TheoryDataRow<string>(scene.Name));

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_scene_plays_without_a_window(string name)
    {
        using var runtime = new Runtime();
        List<LogLine> faults = [];
        runtime.LogSink.Written += line =>
        {
            if (line.Level is LogLevel.Error or LogLevel.Exception)
                faults.Add(line);
        };

        new Stage(runtime).Open(name);
        for (int frame = 0; frame < 120; frame++)
            runtime.Step(1f / 60);

        faults.ShouldBeEmpty();
    }
}
