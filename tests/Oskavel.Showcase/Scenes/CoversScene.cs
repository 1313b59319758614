/*
 * Lays out a table of ten covers against the patterns of BiomeArt, with LandscapeTable placing the
 * tiles. The base class does the work, and the sealed classes at the end only choose the biome.
 * Sides that a pattern leaves free are filled with another cover, so the tiles have no bare sides
 * and the seam between two covers can be seen.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Showcase.Scenes;

/// <summary>Every cover of a biome, a row for each, in every pattern.</summary>
public abstract class CoversScene(BiomeTypes biome) : IShowcaseScene
{
    public string Name => $"Covers of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        IReadOnlyList<byte> patterns = BiomeArt.Patterns;
        for (int row = 0; row < 10; row++)
        {
            for (int column = 0; column < patterns.Count; column++)
            {
                // Columns are centred for any number of patterns. Row 0 lies farthest at z = 4.5 *
                // 2.4 = 10.8, and row 9 nearest at -10.8.
                var place = new Vector3((column - (patterns.Count - 1) / 2f) * 2.1f, 0, (4.5f - row) * 2.4f);
                var cover = (CoverTypes)(row + 1);
                byte rest = (byte)(HexExt.FullPattern & ~patterns[column]);
                // The filler must differ from the cover on show, or the edge of the pattern would
                // vanish. Plain serves for the others and Forest for Plain itself.
                CoverTypes other = cover == CoverTypes.Plain ? CoverTypes.Forest : CoverTypes.Plain;
                // A full pattern leaves no sides over, so no second piece with an empty pattern is
                // asked for.
                if (rest == 0)
                    table.Lay(place, (cover, patterns[column], 0));
                else
                    table.Lay(place, (cover, patterns[column], 0), (other, rest, 0));
            }
        }

        table.Look(46, 55, new Vector3(0, 0, -0.5f));
    }
}

public sealed class StandardCoversScene() : CoversScene(BiomeTypes.Standard);

public sealed class ModernCasualCoversScene() : CoversScene(BiomeTypes.ModernCasual);

public sealed class WildWestCoversScene() : CoversScene(BiomeTypes.WildWest);

public sealed class ScandinaviaCoversScene() : CoversScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastCoversScene() : CoversScene(BiomeTypes.MiddleEast);

public sealed class JapanCoversScene() : CoversScene(BiomeTypes.Japan);
