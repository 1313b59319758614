using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Art.Creatures;

/// <summary>The ground of a creature in a preview.</summary>
internal static class Habitat
{
    private const float ClearRadius = 0.6f;

    /// <summary>Adds a tile of one cover, with props along its far rim only. A cover that the biome lacks is shown as plain land.</summary>
    public static SceneObject AddTo(SceneObject parent, BiomeTypes biome, CoverTypes cover)
    {
        SceneObject tile = parent.AddChild("Habitat");
        tile.AddMesh(TileBody.Classic, Surfaces.Solid);
        Cover? land = (Find(cover) ?? Find(CoverTypes.Plain))?.Create(tile);
        land?.Get<Clearing>()?.Clear(tile, static foot => foot.Length() < ClearRadius || foot.Y < 0.2f);
        return tile;

        ITemplate<Cover>? Find(CoverTypes wanted) => BiomeArt.Of(biome)?.Templates.Covers.FirstOrDefault(
            template => template.Prototype is { SegCount: 6, TileType: CoverRarityTypes.Common } whole && whole.CoverType == wanted);
    }
}
