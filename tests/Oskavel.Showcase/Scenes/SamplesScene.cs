/*
 * Shows whole tiles of one biome in a grid of six columns, taken in order from the Samples table.
 * Build turns an index into a place and lays the tile on a LandscapeTable, and the sealed classes
 * below supply the biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Showcase.Scenes;

/// <summary>A whole tile of each cover, and those that grow at each of their levels.</summary>
public abstract class SamplesScene(BiomeTypes biome) : IShowcaseScene
{
    private const int Columns = 6;

    /// <summary>
    /// Written as it appears on screen, six entries to a line. Eighteen entries make three full
    /// rows, and inserting one shifts those after it.
    /// </summary>
    private static readonly (CoverTypes Cover, int Level)[] Samples =
    [
        (CoverTypes.Field, 0), (CoverTypes.Plantation, 0), (CoverTypes.Plain, 0), (CoverTypes.Sand, 0), (CoverTypes.Water, 0), (CoverTypes.Swamp, 0),
        (CoverTypes.Forest, 0), (CoverTypes.Forest, 1), (CoverTypes.Forest, 2), (CoverTypes.Forest, 3), (CoverTypes.Mountain, 0), (CoverTypes.Crystal, 0),
        (CoverTypes.Town, 0), (CoverTypes.Town, 1), (CoverTypes.Town, 2), (CoverTypes.Town, 3), (CoverTypes.Chameleon, 0), (CoverTypes.Mountain, 0),
    ];

    public string Name => $"Samples of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        for (int i = 0; i < Samples.Length; i++)
        {
            // Entry 7 is column 1 of row 1: x = (1 - 2.5) * 2.05 = -3.075 and z = 0. The 1 in the
            // depth centres three rows, so another row would need a new middle and perhaps a wider
            // view.
            var place = new Vector3((i % Columns - (Columns - 1) / 2f) * 2.05f, 0, (1 - i / Columns) * 2.4f);
            table.Lay(place, (Samples[i].Cover, HexExt.FullPattern, Samples[i].Level));
        }

        table.Look(21f, 48, Vector3.Zero, fieldOfView: 26);
    }
}

public sealed class StandardSamplesScene() : SamplesScene(BiomeTypes.Standard);

public sealed class WildWestSamplesScene() : SamplesScene(BiomeTypes.WildWest);

public sealed class ScandinaviaSamplesScene() : SamplesScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastSamplesScene() : SamplesScene(BiomeTypes.MiddleEast);
