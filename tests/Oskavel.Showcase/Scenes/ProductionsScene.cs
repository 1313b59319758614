/*
 * Lays out a grid of production tiles for one biome, with covers as columns and states as rows.
 * The base class does the work in Build through a LandscapeTable, and the sealed classes below
 * just pass it their biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Showcase.Scenes;

/// <summary>The production of every cover of a biome, a column for each: at rest, and then at work on each level.</summary>
public abstract class ProductionsScene(BiomeTypes biome) : IShowcaseScene
{
    public string Name => $"Productions of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        // Walks the enum by number, so the columns depend on the order and the unbroken run of
        // values from Field to Plain.
        for (CoverTypes cover = CoverTypes.Field; cover <= CoverTypes.Plain; cover++)
        {
            for (int row = 0; row <= 6; row++)
            {
                var place = new Vector3(((int)cover - 5.5f) * 1.95f, 0, (3 - row) * 2.4f);
                // Row 0 is level 0 disabled and row 1 is level 0 working; later rows rise to level
                // 5 at row 6. Depth runs from 7.2 down to -7.2.
                table.LayProduction(place, cover, Math.Max(0, row - 1)).SetCoverState(row == 0 ? CoverStates.Disabled : CoverStates.Default);
            }
        }

        table.Look(64, 48, new Vector3(0, 0, -0.3f), fieldOfView: 13);
    }
}

public sealed class StandardProductionsScene() : ProductionsScene(BiomeTypes.Standard);

public sealed class ModernCasualProductionsScene() : ProductionsScene(BiomeTypes.ModernCasual);

public sealed class WildWestProductionsScene() : ProductionsScene(BiomeTypes.WildWest);

public sealed class ScandinaviaProductionsScene() : ProductionsScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastProductionsScene() : ProductionsScene(BiomeTypes.MiddleEast);

public sealed class JapanProductionsScene() : ProductionsScene(BiomeTypes.Japan);
