/*
 * Places previews of a biome's super tiles in a grid of three columns. Build reads the blueprints,
 * centres each by the bounds of its hexes, and finally makes a LandscapeTable to look at them. The
 * sealed classes below choose the biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Showcase.Scenes;

/// <summary>The finished super tiles of a biome, in the order of their table.</summary>
public abstract class SuperBuildingsScene(BiomeTypes biome) : IShowcaseScene
{
    private const int Columns = 3;

    public string Name => $"Super tiles of {biome}";

    public void Build(Runtime runtime)
    {
        IReadOnlyList<SuperTileConfig> blueprints = SuperTilesConfig.Read(biome).SuperTileConfigs;
        for (int i = 0; i < blueprints.Count; i++)
        {
            Vector3[] hexes = [.. blueprints[i].HexScheme.Select(hex => hex.HexCoord.WorldPosition())];
            // The middle of the bounding box, not the average of the hexes. Aggregate has no
            // starting value, so a blueprint without hexes would throw here.
            Vector3 middle = (hexes.Aggregate(Vector3.Min) + hexes.Aggregate(Vector3.Max)) / 2;
            // Taking the middle away centres shapes whose hexes lie to one side of their origin.
            // Blueprint 4 belongs at (0, 0), so one spanning x from 0 to 4 is set at x = -2.
            SuperTileView.CreatePreview(runtime.World.Scene.Add("Place"), biome, blueprints[i]).Object.Position =
                new Vector3((i % Columns - 1) * 6.4f, 0, (1 - i / Columns) * 5.8f) - middle;
        }

        // Three rows are centred around depth 0; more than nine blueprints would run on below, and
        // this view would have to widen.
        new LandscapeTable(runtime, biome).Look(38, 42, new Vector3(0, 0, -0.3f), fieldOfView: 20);
    }
}

public sealed class StandardSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.Standard);

public sealed class ModernCasualSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.ModernCasual);

public sealed class WildWestSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.WildWest);

public sealed class ScandinaviaSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.MiddleEast);

public sealed class JapanSuperBuildingsScene() : SuperBuildingsScene(BiomeTypes.Japan);
