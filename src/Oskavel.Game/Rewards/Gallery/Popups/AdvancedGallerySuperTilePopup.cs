/*
 * Fills a popup from a building's blueprint and biome, and switches it between an info card and a
 * closer look at the same live picture. Build makes the nodes that SetData fills, so it has to run
 * first. SetData opens a new render room and ends in ShowInfoView. The magnifier leads to
 * OnDetailedViewButton, and the back button returns to ShowInfoView once its zoom has ended. The
 * flag _rotationEnabled is set only by the magnifier, and decides whether drags turn the building
 * and whether the back button responds.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Popups;

/// <summary>A building with its scheme, its covers and what it pays. In the closer look it fills the screen, and a drag turns it.</summary>
public sealed class AdvancedGallerySuperTilePopup
    : AdvancedGalleryPreviewPopup<AdvancedGallerySuperTilePopupArgs, AdvancedGallerySupertileRenderRoom>, IDragHandler
{
    private const float ZoomSeconds = 0.15f, ZoomStart = 0.6f;

    /// <summary>
    /// The area that the scheme must fit into, in the units of the layout.
    /// </summary>
    private static readonly Vector2 SchemeRoom = new(200, 150);

    private UiNode _infoView = null!;
    private Image _backdrop = null!;
    private TextureImage _renderRoomImage = null!;
    private Label _textBiomeTitle = null!;
    private UiNode _superTileSchemeRoot = null!;
    private UiNode _coverIconsContainer = null!;
    private UiNode _rewardsRow = null!;
    private Image _detailedView = null!;
    private TextureImage _detailedViewImage = null!;
    private Button _detailedViewBackButton = null!;
    /// <summary>
    /// The last zoom started, kept so that the next one can stop it; both drive the scale of the
    /// same node.
    /// </summary>
    private Tween? _zoom;
    private bool _rotationEnabled;

    /// <summary>
    /// Stays the back button during the zoom out too, since the closer look is hidden only when
    /// that ends.
    /// </summary>
    protected internal override Button? WayOut => _detailedView.Object.ActiveSelf ? _detailedViewBackButton : CloseButton;

    public override void SetData(AdvancedGallerySuperTilePopupArgs data)
    {
        (SuperTileConfig blueprint, BiomeTypes biome) = data;
        Title!.Text = Localization.LocalizeCode(blueprint.GetNameKey());
        _textBiomeTitle.Text = Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(biome));
        _backdrop.Color = _detailedView.Color =
            CardLooks.BackdropColor(ConfigAssets.Get<RarityManagerConfig>().GetSuperTileRarity(blueprint.UniqId), isUnlocked: true);

        // The available area divided by the size of the scheme gives the largest scale for each
        // axis, and the smaller one wins. A scheme of 400 by 200 gives (0.5, 0.75) and is halved;
        // one of 100 by 100 gives (2, 1.5) and keeps its size, as the scale is capped at 1.
        Vector2 fit = SchemeRoom / Runtime.Current.World.Require<AdvancedGalleryManager>().SetupSuperTileScheme(_superTileSchemeRoot, blueprint, biome);
        _superTileSchemeRoot.LocalScale = new Vector3(MathF.Min(1, MathF.Min(fit.X, fit.Y)));
        // SetData can run again on the same nodes, so the rewards and covers of the previous
        // building have to go before new ones are added.
        _rewardsRow.DestroyAllChildren(isImmediate: false);
        _rewardsRow.AddCompletionRewards(blueprint, "+", side: 36);
        _coverIconsContainer.DestroyAllChildren(isImmediate: false);
        // Hexes that share a cover give a single icon.
        foreach (CoverTypes cover in blueprint.HexScheme.Select(hex => hex.CoverType).Distinct())
            _coverIconsContainer.AddIcon("cover_hidden", 40).Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(biome, cover);

        // Has to come before the next two steps: it assigns the texture that the closer look
        // borrows, and makes the room that ShowInfoView sets up.
        OpenRoom(Config.SuperTileRenderRoomPrefab, _renderRoomImage).Init(blueprint, biome);
        // Both pictures show one texture, so the closer look needs no room of its own.
        _detailedViewImage.Texture = _renderRoomImage.Texture;
        // Init leaves the building still, as in the gallery; this call makes it move and turn, and
        // hides a closer look left from before.
        ShowInfoView();
    }

    bool IDragHandler.TakesDrag(UiPointer pointer) => _rotationEnabled;

    void IDragHandler.OnDragBegin(UiPointer pointer)
    {
    }

    void IDragHandler.OnDrag(UiPointer pointer)
    {
        // Dividing by the canvas scale makes the turn depend on layout units and not on screen
        // pixels. A drag of 100 pixels at 2 pixels per unit is 50 units, which the room turns into
        // 25 degrees.
        if (_rotationEnabled)
            RenderRoom?.Rotate(pointer.Delta.X / RectTransform.Canvas!.PixelsPerUnit);
    }

    void IDragHandler.OnDragEnd(UiPointer pointer)
    {
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        ButtonStyle round = theme.QuietButton with { Size = new Vector2(64), IconSize = 32 };
        _infoView = AddCard(root, "", width: 600);
        _infoView.Require<ColumnLayout>().Spacing = 12;
        _backdrop = _infoView.AddBackdrop();
        _backdrop.Node.SizeDelta = new Vector2(520, 360);
        _renderRoomImage = _backdrop.Node.AddChild("Picture").At(Align.Center, new Vector2(390)).Add(new TextureImage { TakesHits = false });
        _textBiomeTitle = _backdrop.Node.AddFittedText(theme.Body with { Font = Font.Bold, Size = 22 });
        _textBiomeTitle.Node.At(Align.TopLeft, new Vector2(200, 30), new Vector2(14, -8));
        _textBiomeTitle.Align = Align.Left;
        _backdrop.Node.AddIconButton("magnifier", OnDetailedViewButton, round).Node.At(Align.BottomRight, round.Size, new Vector2(-10, 10));

        UiNode facts = _infoView.AddRow("Facts", spacing: 20);
        _superTileSchemeRoot = facts.AddChild(new UiNode("Scheme") { SizeDelta = SchemeRoom });
        UiNode column = facts.AddChild("Needs and pays");
        column.Add<ColumnLayout>(layout => (layout.Spacing, layout.Align) = (4, Align.Center));
        column.AddText(Localization.LocalizeCode("gallery_building_needs"), theme.Small);
        _coverIconsContainer = column.AddRow("Covers", spacing: 6);
        column.AddText(Localization.LocalizeCode("gallery_building_pays"), theme.Small);
        _rewardsRow = column.AddRow("Rewards", spacing: 18);

        _detailedView = root.AddPanel(name: "Closer look");
        UiNode detail = _detailedView.Node.Fill(new Insets(16));
        // Cuts off the picture where OnFrame makes it higher than the view.
        detail.Add<Mask>();
        _detailedViewImage = detail.AddChild("Picture").Add<TextureImage>();
        detail.AddText(Localization.LocalizeCode("gallery_drag_to_turn")).Node.At(Align.BottomLeft, new Vector2(220, 40), new Vector2(20, 24));
        _detailedViewBackButton = detail.AddIconButton("arrow-left", OnDetailedViewBackButton, round);
        _detailedViewBackButton.Node.At(Align.TopLeft, round.Size, new Vector2(20, -20));
        detail.SetActive(false);
    }

    // The window can be resized during the closer look. A building is wider than it is high, so its picture may be higher than the view.
    protected override void OnFrame() =>
        _detailedViewImage.Node.SizeDelta = new Vector2(MathF.Min(_detailedView.Node.Size.X, 1.05f * _detailedView.Node.Size.Y));

    private void OnDetailedViewButton()
    {
        _infoView.SetActive(false);
        _detailedView.Object.SetActive(true);
        // Stops the turntable at the angle it has reached, so the drag goes on from what the
        // player saw on the card.
        RenderRoom?.SetupForDetailedView();
        _rotationEnabled = true;
        _zoom?.Kill();
        _detailedView.Node.LocalScale = new Vector3(ZoomStart);
        // On real time, so a paused or slowed game doesn't hold the zoom up.
        _zoom = _detailedView.Node.ScaleTo(1, ZoomSeconds).OnRealTime();
    }

    private void OnDetailedViewBackButton()
    {
        // The first press clears the flag, so further presses during the zoom out don't start it
        // again.
        if (!_rotationEnabled)
            return;

        _rotationEnabled = false;
        _zoom?.Kill();
        // The info card returns only when the zoom has ended; until then the closer look stays
        // active and shrinks from whatever scale it had.
        _zoom = _detailedView.Node.ScaleTo(ZoomStart, ZoomSeconds).OnRealTime().OnComplete(ShowInfoView);
    }

    private void ShowInfoView()
    {
        _rotationEnabled = false;
        _infoView.SetActive(true);
        _detailedView.Object.SetActive(false);
        // Also puts the turntable back to its starting angle, which undoes the player's drags.
        // There is no room if the popup has closed in the meantime.
        RenderRoom?.SetupForPopup();
    }
}
