/*
 * Builds the card from a picture, a cover type icon and a footer with the name. Build makes the
 * nodes and Init fills them from a tile, so Init can only follow Build. DecorUiItemForAds extends
 * Build and lays its button over the same Footer, which works because Init leaves the name empty
 * until the tile is unlocked.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Rewards.Gallery.Simple;

/// <summary>The card of a landmark that the player has, in the <see cref="SimpleGallery"/>.</summary>
public class DecorUiItem : UIElementBase
{
    /// <summary>
    /// SimpleGallery also uses this as the cell size of its grid and to work out the number of
    /// columns.
    /// </summary>
    public static readonly Vector2 Size = new(200, 256);

    private TextureImage _picture = null!;
    private CoverTypeIcon _coverTypeIcon = null!;
    private Label _tileName = null!;

    /// <summary>The strip below the picture.</summary>
    protected UiNode Footer { get; private set; } = null!;

    /// <param name="tile">It must have its tile data.</param>
    public void Init(GalleryUniqueTile tile, Texture picture)
    {
        bool isOwned = tile.UnlockState == UnlockState.Unlocked;
        Object.Name = tile.UnlockKey;
        _picture.Texture = picture;
        _tileName.Text = isOwned ? Localization.LocalizeCode(tile.Name) : "";
        // Tile data is dereferenced without a check, so SimpleGallery makes cards only for tiles
        // that have it.
        _coverTypeIcon.SetCoverType(tile.HexCoverData!.Biome, tile.HexCoverData.GetMainCoverType(), hide: false, isGrayscale: !isOwned);
    }

    protected override void Build(UiNode root)
    {
        root.Add<Image>(Theme.Current.Card.ApplyTo);
        _picture = root.AddChild("Picture").At(Align.Top, new Vector2(176), new Vector2(0, -12)).Add(new TextureImage { TakesHits = false });
        Image icon = root.AddIcon("cover_hidden", 40);
        _coverTypeIcon = icon.Node.At(Align.TopLeft, new Vector2(40), new Vector2(18, -18)).Add(new CoverTypeIcon { Image = icon });
        Footer = root.AddChild("Footer").AlongBottom(52, above: 9, sides: 12);
        _tileName = Footer.AddText("", Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink });
        _tileName.Node.Fill();
        _tileName.FitsRoom = true;
    }
}
