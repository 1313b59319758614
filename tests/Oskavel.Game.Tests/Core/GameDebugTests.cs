/*
 * Checks the log switch of GameDebug, which lives in memory and in the preferences under
 * GameLogsEnabled. Init loads it from there, while setting LogsEnabled changes both at once.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;

namespace Oskavel.Game.Tests.Core;

public sealed class GameDebugTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, true)]
    public void The_stored_switch_holds_from_the_next_launch(int stored, bool logs)
    {
        GameDebug.LogsEnabled = false; // As in the program; only tests begin with it on.
        // Must follow the line above, since the setter stores its own value and would overwrite
        // this one. Until Init runs, the stored switch has no effect.
        _game.Runtime.Preferences.SetInt("GameLogsEnabled", stored);
        GameDebug.Log("too early");
        GameDebug.Init();
        GameDebug.LogWarning("heard?");

        _game.Lines.ShouldBe(logs ? [new LogLine(LogLevel.Warning, "heard?")] : []);
        // Init only reads: a stored 2 counts as on and stays 2.
        _game.Runtime.Preferences.GetInt("GameLogsEnabled").ShouldBe(stored);
    }

    [Fact]
    public void Switching_it_holds_for_the_very_next_line_and_is_stored()
    {
        GameDebug.LogsEnabled = true;
        GameDebug.Log("first");
        _game.Runtime.Preferences.GetInt("GameLogsEnabled").ShouldBe(1);

        GameDebug.LogsEnabled = false;
        GameDebug.Log("second");
        // The default of 5 tells a stored 0 from a missing key.
        _game.Runtime.Preferences.GetInt("GameLogsEnabled", 5).ShouldBe(0);
        _game.Lines.ShouldBe([new LogLine(LogLevel.Info, "first")]);
    }
}
