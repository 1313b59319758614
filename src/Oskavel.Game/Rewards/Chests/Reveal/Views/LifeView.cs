/*
 * Builds the face once, in the constructor: a tinted paper, the room's render texture as picture
 * and the localized name as title. Showing and hiding are left to the base class, which switches
 * the room.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <summary>A creature on its ground, over its name.</summary>
public sealed class LifeView : ContentViewBase
{
    public LifeView(UiNode node, LifeConfig data, AdvancedGalleryLifeRenderRoom room, BiomeTypes biome)
        : base(room, biome)
    {
        UiNode face = node.AddTintedFace(PreviewLooks.SkyOf(biome)).Face;
        face.AddChild("Picture").AtPicture().Add(new TextureImage { Texture = room.RenderTexture });
        // A creature without an unlock entry gets "NOT SET" as its code.
        LifeUnlockConfig? unlock = ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().GetValueOrDefault(data.LifeId);
        face.AddCardTitle().Text = Localization.LocalizeCode(unlock?.LocalisationKey ?? "NOT SET");
    }
}
