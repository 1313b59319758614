/*
 * Fits the shared view factory to buildings: it names the gallery page and the room template, and
 * CreateView looks up the config for an id, prepares the room and wraps it in a SuperView.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

public sealed class SuperViewFactory() : ViewFactoryBase<AdvancedGallerySupertileRenderRoom>(GalleryPage.SuperTile)
{
    protected override ITemplate<AdvancedGallerySupertileRenderRoom> RoomTemplate => Gallery.Config.SuperTileRenderRoomPrefab;

    protected override ContentViewBase CreateView(UiNode node, AdvancedGallerySupertileRenderRoom room, string id, BiomeTypes biome)
    {
        SuperTileConfig config = Gallery.GetSuperTileConfig(id)!;
        // Room first, since SuperView takes its RenderTexture while being built.
        room.Init(config, biome);
        room.SetupForSmallViews();
        return new SuperView(node, config, room, biome);
    }
}
