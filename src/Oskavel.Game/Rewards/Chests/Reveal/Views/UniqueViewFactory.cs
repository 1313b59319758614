/*
 * Puts one landmark into a pooled gallery room and wraps the room in a UniqueView, while the base
 * class finds the biome, supplies the room and cleans up.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

public sealed class UniqueViewFactory() : ViewFactoryBase<AdvancedGalleryUniqueTileRenderRoom>(GalleryPage.UniqueTiles)
{
    protected override ITemplate<AdvancedGalleryUniqueTileRenderRoom> RoomTemplate => Gallery.Config.UniqueTileRenderRoom;

    protected override ContentViewBase CreateView(UiNode node, AdvancedGalleryUniqueTileRenderRoom room, string id, BiomeTypes biome)
    {
        // Create has thrown by now for an id without a biome on this page, so the tile is taken to
        // exist.
        UniqueTile tile = Gallery.GetUniqueTileConfig(id)!;
        room.Init(tile, biome);
        room.SetupPopupState();
        return new UniqueView(node, tile, room, biome);
    }
}
