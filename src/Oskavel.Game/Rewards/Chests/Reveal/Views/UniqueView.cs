/*
 * Shows a landmark from a chest by building the gallery's own card on the given node, in chest
 * mode, and feeding it the picture that the room renders.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <summary>A landmark on the gallery's own card.</summary>
public sealed class UniqueView : ContentViewBase
{
    private readonly AdvancedGalleryUniqueTileView _card;

    public UniqueView(UiNode node, UniqueTile tile, AdvancedGalleryUniqueTileRenderRoom room, BiomeTypes biome)
        : base(room, biome)
    {
        _card = new UITemplate<AdvancedGalleryUniqueTileView>().Create(node);
        _card.Init(tile, room, UniqueCardModes.Chest);
        // The room must have its texture by now. ViewFactoryBase.Create sets it before it calls
        // CreateView.
        _card.SetRenderTexture(room.RenderTexture);
    }

    public override void ShowSecondState() => _card.ShowFinalChestView();
}
