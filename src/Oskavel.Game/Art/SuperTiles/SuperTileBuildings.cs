using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Game.Art.SuperTiles;

/// <summary>What stands on the tile bodies of a finished super tile. Meshes are made on first use and then shared.</summary>
internal sealed class SuperTileBuildings
{
    private readonly CachedArt<Dictionary<(BiomeTypes Biome, string Id), Dictionary<HexCoord, LandmarkPart>>> _pieces = new(static () => []);
    private readonly CachedArt<Dictionary<(BiomeTypes Biome, CoverTypes Cover), CoverMeshes>> _bareLands = new(static () => []);

    /// <summary>
    /// Adds the land and the building in the blueprint's own frame: a hex lies at its <c>WorldPosition</c>, and land at height 0.
    /// The meshes below a <see cref="SuperTilePartHightLight"/> light up with its hexes. A hex without a piece shows its common landscape.
    /// </summary>
    public static void AddTo(SceneObject root, BiomeTypes biome, SuperTileConfig blueprint)
    {
        if (BiomeArt.Of(biome) is not { } art)
            return;

        SuperTileBuildings made = Runtime.Current.Static<SuperTileBuildings>();
        if (!made._pieces.Value.TryGetValue((biome, blueprint.UniqId), out Dictionary<HexCoord, LandmarkPart>? pieces))
            made._pieces.Value[(biome, blueprint.UniqId)] = pieces = SuperBuilding.Of(biome, blueprint)?.BuildPieces(blueprint, art.Palette) ?? [];

        foreach (HexSingleCoverType hex in blueprint.HexScheme)
        {
            SceneObject holder = root.AddChild($"{hex.CoverType}");
            holder.LocalPosition = hex.HexCoord.WorldPosition();
            holder.Add(new SuperTilePartHightLight([hex.HexCoord], hex.CoverType));
            if (!pieces.TryGetValue(hex.HexCoord, out LandmarkPart? piece))
            {
                art.Materials.AddLook(holder, hex.CoverType, art.LandscapesOf(hex.CoverType, HexExt.FullPattern, level: 0)[0].Value);
                continue;
            }

            art.Materials.AddLook(holder, hex.CoverType, made.BareLand(biome, art, hex.CoverType));
            SceneObject building = holder.AddChild("Piece");
            building.LocalPosition = piece.Pivot.Translation - holder.LocalPosition;
            LandmarkTemplates.Show(piece, building, art.Materials, motions: []);
        }
    }

    private CoverMeshes BareLand(BiomeTypes biome, BiomeArt art, CoverTypes cover)
    {
        if (!_bareLands.Value.TryGetValue((biome, cover), out CoverMeshes? land))
            _bareLands.Value[(biome, cover)] = land = new CoverBuilder($"{biome}_{cover}_Bare", art.Palette, cover, HexExt.FullPattern).Build([]);
        return land;
    }
}
