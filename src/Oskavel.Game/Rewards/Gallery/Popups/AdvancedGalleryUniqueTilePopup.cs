/*
 * Describes one landmark on a card, with a live picture above the facts. Build makes the widgets
 * and SetData fills them, so Build has to run first. SetData reads the unlock state once, derives
 * the lock row and the find button from it, and then opens a render room and puts it into its
 * popup state. It also keeps the unlock key, which Find needs when the player asks to be led to
 * the landmark.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Popups;

/// <summary>A landmark that turns in its colours, with its rarity, biome and cover, what it throws, and how it is found while it is locked.</summary>
public sealed class AdvancedGalleryUniqueTilePopup : AdvancedGalleryPreviewPopup<AdvancedGalleryUniqueTilePopupArgs, AdvancedGalleryUniqueTileRenderRoom>
{
    private TextureImage _renderRoomImage = null!;
    private Image _rarityIcon = null!;
    private Label _rarityText = null!;
    private Label _textBiomeTitle = null!;
    private Image _iconCover = null!;
    private Label _textCover = null!;
    private ThrownEffectsRow _thrownEffects = null!;
    private UiNode _lockRow = null!;
    private Label _lockHint = null!;
    private Button _findButton = null!;
    /// <summary>
    /// The landmark of the last SetData, kept for the click on the find button.
    /// </summary>
    private string _unlockKey = "";

    public override void SetData(AdvancedGalleryUniqueTilePopupArgs data)
    {
        (UniqueTile tile, BiomeTypes biome, bool isForOffer) = data;
        var covers = ConfigAssets.Get<CoverTypesConfig>();
        Title!.Text = Localization.LocalizeCode(tile.Name);
        _textBiomeTitle.Text = Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(biome));
        _iconCover.Sprite = covers.GetSprite(biome, tile.CoverType);
        _textCover.Text = Localization.LocalizeCode(covers.GetNameKey(biome, tile.CoverType));
        _thrownEffects.Show(tile.UnlockKey);
        _unlockKey = tile.UnlockKey;
        UnlockState state = GameModel.GetUnlock(tile.UnlockKey).Value;
        // An offer hides both the lock row and the find button. Otherwise the row shows for every
        // state but Unlocked, while the button needs exactly Locked and a landmark that the finder
        // can look for.
        _lockRow.SetActive(!isForOffer && state != UnlockState.Unlocked);
        _findButton.Object.SetActive(!isForOffer && state == UnlockState.Locked && GalleryFinder.CanFindUniqueTile(tile.UnlockKey));
        _lockHint.Text = UnlockHints.OfUniqueTile(tile.UnlockKey);
        if (ConfigAssets.Get<RarityManagerConfig>().GetViewByTileId(tile.UnlockKey) is { } rarity)
        {
            (_rarityIcon.Sprite, _rarityText.Text, _rarityText.Color) = (rarity.UIIcon, Localization.LocalizeCode(rarity.NameKey), rarity.Color);
            Ribbon?.Dye(rarity.Color);
        }

        // Takes the place of the room from an earlier SetData, which OpenRoom destroys.
        AdvancedGalleryUniqueTileRenderRoom room = OpenRoom(Config.UniqueTileRenderRoom, _renderRoomImage);
        room.Init(tile, biome);
        // Has to follow Init, which ends in the state for a card: its camera is off, and a locked
        // landmark is a silhouette. This call switches to the popup camera, turns it on, restores
        // the colours and starts the rotation.
        room.SetupPopupState();
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        UiNode card = AddCard(root, "", width: 560);
        card.Require<ColumnLayout>().Spacing = 14;
        _renderRoomImage = card.AddChild(new UiNode("Picture") { SizeDelta = new Vector2(480, 420) }).Add<TextureImage>();
        // The texture is square but the picture is 480 by 420, so it shows the full width and 420
        // / 480 = 0.875 of the height. Change this share together with the size above, or the
        // landmark looks stretched.
        _renderRoomImage.Part = new Rect(0, 0.02f, 1, 420 / 480f);
        _renderRoomImage.RoundCorners(theme.Panel.Color);

        UiNode facts = card.AddRow("Facts", spacing: 8);
        _rarityIcon = facts.AddIcon("rarity-common", 32);
        _rarityText = facts.AddFittedText(theme.Body with { Font = Font.Bold });
        facts.AddText("·");
        _textBiomeTitle = facts.AddFittedText(theme.Body);
        facts.AddText("·");
        // This sprite stands only until SetData puts in that of the cover.
        _iconCover = facts.AddIcon("cover_hidden", 34);
        _textCover = facts.AddFittedText(theme.Body);

        _thrownEffects = new ThrownEffectsRow(card);
        _lockRow = card.AddRow("Locked", spacing: 10);
        _lockRow.AddIcon("lock", 28, theme.Ink);
        _lockHint = _lockRow.AddText("", theme.Heading with { Size = 26 });
        _findButton = card.AddButton(Localization.LocalizeCode("gallery_find"), Find, icon: "magnifier");
    }

    private void Find()
    {
        // A click that arrives when the popup is no longer open must not start a search.
        if (!IsOpen)
            return;

        Close();
        // Uses the stored key, so it doesn't depend on the popup's data after Close.
        GalleryFinder.FindUniqueTile(_unlockKey);
    }
}
