using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Game.Art.SuperTiles;

/// <summary>What stands on the tile bodies of a finished super tile.</summary>
internal static class SuperTileBuildings
{
    /// <summary>
    /// Adds the land and the building in the blueprint's own frame: a hex lies at its <c>WorldPosition</c>, and land at height 0.
    /// The meshes below a <see cref="SuperTilePartHightLight"/> light up with its hexes.
    /// </summary>
    public static void AddTo(SceneObject root, BiomeTypes biome, SuperTileConfig blueprint)
    {
        if (BiomeArt.Of(biome) is not { } art)
            return;

        foreach (HexSingleCoverType hex in blueprint.HexScheme)
        {
            SceneObject piece = root.AddChild($"{hex.CoverType}");
            piece.LocalPosition = hex.HexCoord.WorldPosition();
            art.Materials.AddLook(piece, hex.CoverType, art.LandscapesOf(hex.CoverType, HexExt.FullPattern, level: 0)[0].Value);
            piece.Add(new SuperTilePartHightLight([hex.HexCoord], hex.CoverType));
        }
    }
}
