/*
 * Supplies the base class with what is special to creatures: the gallery page, the room template
 * and the step that turns an id into a prepared room and its view.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

public sealed class LifeViewFactory() : ViewFactoryBase<AdvancedGalleryLifeRenderRoom>(GalleryPage.Life)
{
    protected override ITemplate<AdvancedGalleryLifeRenderRoom> RoomTemplate => Gallery.Config.LifeRenderRoom;

    protected override ContentViewBase CreateView(UiNode node, AdvancedGalleryLifeRenderRoom room, string id, BiomeTypes biome)
    {
        LifeConfig config = Gallery.GetLifeConfig(id)!;
        // Comes before the view, which reads the room's RenderTexture in its constructor.
        room.Init(config, biome, small: true);
        return new LifeView(node, config, room, biome);
    }
}
