/*
 * Builds the picture of a unique tile that the claim and unlock popups share. The constructor lays
 * out the rays, the picture and the cover medal; Show fills them for one tile and can be called
 * again for the next. The popup that owns the stage calls KillTooltip when it starts to close.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>The picture of the <see cref="UnlockUniqueTileRenderRoom"/> in front of rays, with a medal that names the tile's cover.</summary>
public sealed class UniqueTileStage
{
    /// <summary>
    /// The square picture is 40 units taller than the stage, so it reaches beyond the stage's
    /// edges.
    /// </summary>
    private const float Height = 300, PictureSide = 340;

    private readonly CoverTypeIcon _coverTypeIcon;
    private readonly TooltipButton _coverTooltip;
    private readonly Image _picture;

    public UniqueTileStage(UiNode card)
    {
        Node = card.AddChild(new UiNode("Stage") { SizeDelta = new Vector2(440, Height) });
        Node.AddRays(380);
        _picture = Node.AddIcon("tile", PictureSide);
        UiNode medal = Node.AddMedal(76, ContemporaryLooks.Ivory, "Cover").Node.At(Align.BottomRight, new Vector2(76), Vector2.Zero);
        _coverTypeIcon = medal.Add(new CoverTypeIcon { Image = medal.AddIcon("cover_hidden", 46) });
        _coverTooltip = medal.AddTooltipButton();
    }

    public UiNode Node { get; }

    public void Show(BiomeTypes biome, CoverTypes coverType)
    {
        // Neither biome nor cover is passed to the room: the picture shows whatever the room
        // holds, while the arguments set only the medal and its tooltip.
        _picture.Sprite = new TextureSprite(Runtime.Current.World.Require<UnlockUniqueTileRenderRoom>().Picture);
        _coverTypeIcon.SetCoverType(biome, coverType, hide: false, isGrayscale: false);
        _coverTooltip.SetTextKey(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(biome, coverType));
    }

    public void KillTooltip() => _coverTooltip.KillTooltip();
}
