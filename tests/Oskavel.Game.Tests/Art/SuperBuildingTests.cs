/*
 * Builds a preview of each super tile blueprint a biome offers and compares it with the blueprint;
 * the theory runs once per biome listed by BiomeArtTests, with a fresh game each time.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Game.Tests.Art;

public sealed class SuperBuildingTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void Every_blueprint_has_a_building_with_a_piece_on_each_hex_and_a_few_moving_parts(BiomeTypes biome)
    {
        // Each costs a draw call, and twenty buildings have to stay under 200 together with their board.
        const int MostMovingParts = 7;
        foreach (SuperTileConfig blueprint in SuperTilesConfig.Read(biome).SuperTileConfigs)
        {
            SceneObject building = SuperTileView.CreatePreview(_game.Runtime.World.Scene.Add("Place"), biome, blueprint).VisualRoot;

            // Parts without a child named Piece drop out before the coordinates are flattened, so
            // the check fails if a hex has no piece or if two parts claim it.
            building.GetAllInChildren<SuperTilePartHightLight>()
                .Where(part => part.Object.Children.Any(child => child.Name == "Piece"))
                .SelectMany(part => part.LocalHexCoords)
                .ShouldBe(blueprint.HexScheme.Select(hex => hex.HexCoord), ignoreOrder: true, blueprint.UniqId);
            // The search starts at this building, so previews built earlier in the same scene
            // don't add to the count.
            building.GetAllInChildren<MeshRenderer>().Count(part => part.MovesInPlace).ShouldBeInRange(1, MostMovingParts, blueprint.UniqId);
        }
    }
}
