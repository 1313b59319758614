/*
 * Stands the landmarks of a biome on bare tiles, five to a row. The base class picks them from the
 * cover templates of the biome and lays the tiles with LandscapeTable, while the sealed classes
 * only name the biome. A landmark is a template whose prototype has the type Unique.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Showcase.Scenes;

/// <summary>The landmarks of a biome, in the order of their table.</summary>
public abstract class LandmarksScene(BiomeTypes biome) : IShowcaseScene
{
    private const int Columns = 5;

    public string Name => $"Landmarks of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        ITemplate<Cover>[] landmarks = [.. BiomeArt.Of(biome)!.Templates.Covers.Where(template => template.Prototype.TileType == CoverRarityTypes.Unique)];
        // The column is centred by (5 - 1) / 2 = 2, so i % 5 = 2 stands at x = 0. The row comes
        // from a division of whole numbers: 0 to 4 lie at z = 0.5 * 3.4 = 1.7, and 5 to 9 at -1.7.
        // Lay gets no pieces here, so the landmark has the tile to itself.
        for (int i = 0; i < landmarks.Length; i++)
            landmarks[i].Create(table.Lay(new Vector3((i % Columns - (Columns - 1) / 2f) * 1.85f, 0, (0.5f - i / Columns) * 3.4f)));

        table.Look(25.5f, 42, new Vector3(0, 0.25f, 0), fieldOfView: 13);
    }
}

public sealed class StandardLandmarksScene() : LandmarksScene(BiomeTypes.Standard);

public sealed class ModernCasualLandmarksScene() : LandmarksScene(BiomeTypes.ModernCasual);

public sealed class WildWestLandmarksScene() : LandmarksScene(BiomeTypes.WildWest);

public sealed class ScandinaviaLandmarksScene() : LandmarksScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastLandmarksScene() : LandmarksScene(BiomeTypes.MiddleEast);

public sealed class JapanLandmarksScene() : LandmarksScene(BiomeTypes.Japan);
