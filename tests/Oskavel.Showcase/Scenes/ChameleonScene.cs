/*
 * Lays out six chameleon covers in two rows of three, the first whole and each of the others
 * together with a second cover on the sides that it lacks. The abstract class does all the work,
 * and the sealed ones below only choose the biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Showcase.Scenes;

/// <summary>A whole chameleon, and what is left of one as more and more of its sides take a cover.</summary>
public abstract class ChameleonScene(BiomeTypes biome) : IShowcaseScene
{
    /// <summary>
    /// Each bit is a side that the chameleon keeps. The cover at the same index of Taken gets the
    /// rest: 0b011011 leaves 0b100100 to the town. The whole chameleon needs no partner, so the
    /// first entry there only keeps the indexes aligned.
    /// </summary>
    private static readonly byte[] Patterns = [0b111111, 0b011111, 0b001111, 0b000111, 0b011011, 0b010001];
    private static readonly CoverTypes[] Taken = [CoverTypes.Forest, CoverTypes.Forest, CoverTypes.Water, CoverTypes.Field, CoverTypes.Town, CoverTypes.Plain];

    public string Name => $"Chameleons of {biome}";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, biome);
        foreach ((int i, byte pattern) in Patterns.Index())
        {
            // Index 4 is in column 1 and row 1, which gives x = 0 and z = (0.5 - 1) × 2.3 = -1.15.
            var place = new Vector3((i % 3 - 1) * 2.05f, 0, (0.5f - i / 3) * 2.3f);
            if (pattern == HexExt.FullPattern)
                table.Lay(place, (CoverTypes.Chameleon, pattern, 0));
            else
                table.Lay(place, (CoverTypes.Chameleon, pattern, 0), (Taken[i], (byte)(~pattern & HexExt.FullPattern), 0));
        }

        table.Look(9.5f, 52, fieldOfView: 26);
    }
}

public sealed class StandardChameleonScene() : ChameleonScene(BiomeTypes.Standard);

public sealed class ModernCasualChameleonScene() : ChameleonScene(BiomeTypes.ModernCasual);

public sealed class WildWestChameleonScene() : ChameleonScene(BiomeTypes.WildWest);

public sealed class ScandinaviaChameleonScene() : ChameleonScene(BiomeTypes.Scandinavia);

public sealed class MiddleEastChameleonScene() : ChameleonScene(BiomeTypes.MiddleEast);

public sealed class JapanChameleonScene() : ChameleonScene(BiomeTypes.Japan);
