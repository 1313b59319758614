using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>What the previews of collectable things share. A texture is made when a preview first asks for it.</summary>
public sealed partial class AdvancedGalleryManager
{
    private const int UniqueTileTextures = 15, SuperTileTextures = 8, LifeTextures = 8;

    public RenderTexturePool UniqueTilesRenderTexturesPool => field ??= new RenderTexturePool("Landmark", UniqueTileTextures, Config.PreviewSize);

    public RenderTexturePool SuperTilesRenderTexturesPool => field ??= new RenderTexturePool("Building", SuperTileTextures, Config.PreviewSize);

    public RenderTexturePool LifeTilesRenderTexturesPool => field ??= new RenderTexturePool("Creature", LifeTextures, Config.PreviewSize);

    /// <summary>Replaces the children of a node with a flat picture of a blueprint, centred on it. Each hex shows the cover that it requires.</summary>
    /// <returns>The size of the picture.</returns>
    public Vector2 SetupSuperTileScheme(UiNode schemeRoot, SuperTileConfig blueprint, BiomeTypes biome)
    {
        schemeRoot.DestroyAllChildren(isImmediate: false);

        // A blueprint that reaches far up is turned by a sextant, so that it lies flatter.
        Quaternion turn = Rotations.Euler(0, blueprint.HexScheme.Any(hex => hex.HexCoord.R >= 2) ? 60 : 0, 0);
        float radius = Config.HexWorldToUiFactor;
        Vector2[] places =
        [
            .. blueprint.HexScheme.Select(hex => Vector3.Transform(hex.HexCoord.WorldPosition(), turn)).Select(at => new Vector2(at.X, at.Z) * radius),
        ];
        (Vector2 min, Vector2 max) = (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        foreach ((HexSingleCoverType hex, Vector2 place) in blueprint.HexScheme.Zip(places))
        {
            UiNode node = schemeRoot.AddIcon(Config.SuperTileSchemeIcon, 2 * radius).Node;
            (node.Name, node.AnchoredPosition) = ("SchemeHex", place - (min + max) / 2);
            node.AddIcon("cover_hidden", 1.3f * radius).Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(biome, hex.CoverType);
        }

        return max - min + new Vector2(HexCoord.Sqrt3, 2) * radius;
    }
}
