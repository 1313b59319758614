/*
 * Drives the developer menu page for super tiles by its control labels and checks the outcome in
 * the hand and in the stored unlock states.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTilesPageTests() : DevMenuFixture(new StartConditions { Settings = "\"game_feature_supertiles_enabled\": 1" })
{
    private const string Page = "Features/Super Tiles";

    [Fact]
    public void The_page_gives_a_chosen_blueprint_and_locks_those_of_one_biome()
    {
        Choose(Page, "Select SuperKey", "cathedral");
        Click(Page, "Add SuperTile of selected type");
        World.Require<TilesHand>().GetCurrentTile()!.SuperTileHexData!.SelectionOptions.Single().Name.ShouldBe("cathedral");

        // Everything is unlocked first, so the later Locked state can come only from the biome
        // step, and the cathedral shows that other blueprints keep their state.
        Click(Page, "Unlock all");
        Choose(Page, "Biomes: ", "WildWest");
        Click(Page, "Modify unlock state");
        GameModel.GetUnlock("cathedral").Value.ShouldBe(UnlockState.Unlocked);
        GameModel.GetUnlock("cattle_ranch").Value.ShouldBe(UnlockState.Locked);
    }
}
