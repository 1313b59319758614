/*
 * Checks that with indicator mode 0 the progress label gives the stars as a share of the win, here
 * 40% for 12.
 */
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class PercentTests() : FirstLevelFixture("\"game_level_progress_indicator_mode\": 0")
{
    [Fact]
    public void The_way_to_the_win_can_be_told_in_percent()
    {
        Session.SetResource(SessionResourceTypes.Stars, 12);
        World.Require<LevelProgressIndicator>().ProgressLabel!.Text.ShouldBe("40%");
    }
}
