/*
 * Checks that a cover icon picks its sprite from biome, cover and the two flags, on an image added
 * below the "Stars" node.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class CoverTypeIconTests : FirstLevelFixture
{
    /// <summary>
    /// Hidden wins over grey: with both flags set the sprite is "cover_hidden".
    /// </summary>
    [Theory]
    [InlineData(false, false, "WildWest_Forest")]
    [InlineData(false, true, "WildWest_Forest_Gray")]
    [InlineData(true, true, "cover_hidden")]
    public void A_cover_shows_in_its_biome_in_grey_or_not_at_all(bool isHidden, bool isGray, string sprite)
    {
        UiNode node = Game.FindNode("Stars").AddChild("Cover");
        Image image = node.Add<Image>();
        node.Add(new CoverTypeIcon { Image = image }).SetCoverType(BiomeTypes.WildWest, CoverTypes.Forest, isHidden, isGray);
        image.Sprite!.Name.ShouldBe(sprite);
        // The tint stays white, so the grey look comes from a sprite of its own.
        image.Color.ToHex().ShouldBe("FFFFFF");
    }
}
