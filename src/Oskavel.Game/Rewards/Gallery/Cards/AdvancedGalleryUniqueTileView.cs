/*
 * Shows one landmark in the gallery, in a chest or in an offer. Build makes the nodes; Init stores
 * the tile, the room and the mode, fills in the texts and then follows the unlock, so that
 * UpdateUnlockState can swap the hint for the name. The mode also decides whether there is a gift,
 * whether a locked picture stands still and how the popup opens.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of a landmark. It follows the landmark's unlock, and opens its popup.</summary>
public sealed class AdvancedGalleryUniqueTileView : AdvancedGalleryBaseItemView
{
    public static readonly Vector2 Size = new(192, 244);

    private UiNode _place = null!;
    private Label _title = null!;
    private Label _lockHint = null!;
    private UniqueTile _uniqueTile = null!;
    /// <summary>
    /// Null until Init. ShowFinalChestView then does nothing, but Open relies on it being set.
    /// </summary>
    private AdvancedGalleryUniqueTileRenderRoom? _room;
    private UniqueCardModes _mode;

    protected override bool IsStill => _mode == UniqueCardModes.Gallery && !GameModel.IsUnlocked(GetItemId());

    public void Init(UniqueTile tile, AdvancedGalleryUniqueTileRenderRoom room, UniqueCardModes mode = UniqueCardModes.Gallery)
    {
        (_uniqueTile, _room, _mode) = (tile, room, mode);
        // The gift is null outside the gallery, so a card in a chest or an offer has no gems to
        // give for the same unlock.
        Init(room, mode == UniqueCardModes.Gallery ? UnlockGift.ForUniqueTile(tile.UnlockKey) : null);
        _title.Text = Localization.LocalizeCode(tile.Name);
        _lockHint.Text = UnlockHints.OfUniqueTile(tile.UnlockKey);
        _place.AddRarityMark(Rarities.Config.GetUniqueTileRarity(tile.UnlockKey));
        // The event carries no value, because UpdateUnlockState reads the tile, the mode and
        // GameModel anew.
        Follow(GameModel.GetUnlock(tile.UnlockKey).AsUnitObservable(), UpdateUnlockState);
    }

    public override string GetItemId() => _uniqueTile.UnlockKey;

    public void ShowFinalChestView() => _room?.SetupChestFinalState();

    protected override void Build(UiNode root)
    {
        root.AddCardFace(Size);
        _place = root.AddChild("Place").At(Align.Top, new Vector2(Size.X - 16), new Vector2(0, -8));
        BuildCard(root, _place);
        Picture.RoundCorners(CardLooks.FaceColor);
        _title = root.AddFittedText(Theme.Current.Heading with { Size = 22 }, wraps: true);
        _lockHint = root.AddFittedText(Theme.Current.Small, wraps: true);
        // The title and the hint share one place, 4 to 56 above the bottom edge. The picture ends
        // at 244 - 8 - 176 = 60, so 4 stay free between them.
        _title.Node.AlongBottom(52, above: 4, sides: 8);
        _lockHint.Node.AlongBottom(52, above: 4, sides: 8);
    }

    protected override void Open()
    {
        var args = new AdvancedGalleryUniqueTilePopupArgs(_uniqueTile, _room!.GetUniqBiome(), IsForOffer: _mode == UniqueCardModes.Offer);
        if (_mode == UniqueCardModes.Gallery)
            Enqueue<AdvancedGalleryUniqueTilePopup, AdvancedGalleryUniqueTilePopupArgs>(args);
        else
            Popups.Open<AdvancedGalleryUniqueTilePopup, AdvancedGalleryUniqueTilePopupArgs>(args)?.AsOverlay();
    }

    private void UpdateUnlockState()
    {
        // A locked landmark in a chest still shows its hint, as in the gallery; an offer names it
        // at once.
        bool isNamed = _mode == UniqueCardModes.Offer || GameModel.IsUnlocked(GetItemId());
        _title.Object.SetActive(isNamed);
        _lockHint.Object.SetActive(!isNamed);
        if (_mode == UniqueCardModes.Gallery)
            SetRenderTexture(RenderRoom!.RenderTexture);
    }
}
