/*
 * Shows a building in two states. ShowFirstState grows the picture while the paper fades, then
 * reveals a large title; ShowSecondState stops that and restores the plain card with its small
 * title. The tween in _growth links the two, and a click on the face opens the building's popup as
 * an overlay.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <summary>A great building. When it is revealed it grows out of its card; among the other cards a tap opens its popup.</summary>
public sealed class SuperView : ContentViewBase
{
    private const float GrowSeconds = 0.5f, GrownScale = 1.75f;

    private readonly UiNode _picture;
    private readonly Group _background;
    private readonly Label _largeTitle;
    private Tween? _growth;

    public SuperView(UiNode node, SuperTileConfig config, AdvancedGallerySupertileRenderRoom room, BiomeTypes biome)
        : base(room, biome)
    {
        string name = Localization.LocalizeCode(config.GetNameKey());
        UiNode face = node.AddTintedFace(PreviewLooks.SkyOf(biome)).Face;
        face.AddCardTitle().Text = name;
        face.Add<Button>().Clicked.Subscribe(_ => Runtime.Current.World.Require<PopupManager>()
            .Open<AdvancedGallerySuperTilePopup, AdvancedGallerySuperTilePopupArgs>(new(config, biome))?.AsOverlay());
        // Covers the paper and the small title; the picture hangs on the node itself, so it stays
        // visible when the group fades.
        _background = face.Add<Group>();
        _picture = node.AddChild("Picture").AtPicture();
        // Takes no hits, so a tap on the picture can reach the button on the face behind it.
        _picture.Add(new TextureImage { Texture = room.RenderTexture, TakesHits = false });
        _largeTitle = node.AddLightText(name, Theme.Current.Heading with { Size = 26 });
        _largeTitle.Node.AlongBottom(40, sides: -60).SetActive(false);
    }

    public override void ShowFirstState() => _growth = new Sequence()
        .Append(_picture.ScaleTo(GrownScale, GrowSeconds).Ease(Ease.OutBack))
        .Join(_background.FadeTo(0, GrowSeconds / 2))
        .OnComplete(() => _largeTitle.Object.SetActive(true))
        .OnRealTime()
        .TiedTo(Object);

    public override void ShowSecondState()
    {
        // Stopped before the reset, or a running growth would write over the scale and alpha and
        // bring the large title back.
        _growth?.Kill();
        (_picture.LocalScale, _background.Alpha) = (Vector3.One, 1);
        _largeTitle.Object.SetActive(false);
    }
}
