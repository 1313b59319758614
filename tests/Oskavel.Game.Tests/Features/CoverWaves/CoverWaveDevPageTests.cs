/*
 * Presses the developer menu's wave buttons by their labels and reads the outcome from the wave
 * manager, the hand and the tile count of the running session.
 */
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.DevTools.Menu;

namespace Oskavel.Game.Tests.Features.CoverWaves;

public sealed class CoverWaveDevPageTests : DevMenuFixture
{
    private const string Page = "Features/CoverWave";

    [Fact]
    public void The_page_switches_waves_on_resumes_them_and_adds_a_marked_tile()
    {
        CoverWaveManager waves = World.Require<CoverWaveManager>();
        Click(Page, "Enable CoverWaves");
        waves.IsEnabled().ShouldBeTrue();

        // A pause is taken first, so that "forced ON" has something to undo and cannot pass by
        // doing nothing.
        waves.Pause(true);
        Click(Page, "forced ON");
        waves.IsGenerationDisabled.ShouldBeFalse();

        int tiles = Session.GetResourceCount(SessionResourceTypes.Tiles);
        Click(Page, "Add Cover Wave Tile");
        World.Require<TilesHand>().GetCurrentTile()!.CoverWaveData.ShouldNotBeNull();
        Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + 1);
    }
}
