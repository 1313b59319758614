/*
 * Sells an offer through pictures that are drawn live: a render room for the building and one for
 * each landmark draws into a texture, which the card then displays. SetData clears the former
 * previews, then fills the texts and creates the rooms through SetUpSuperTile and
 * CreateUniqueItem, which both pass them to Keep. The rooms live until ClearPreviews, which runs
 * on new data, on closing and on destruction, while the textures stay for the next opening.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>An offer of a great building and landmarks, each with a live picture. A tap on one opens its popup of the gallery.</summary>
public sealed class BiomeOfferPopup : SpecialOffersPopupBase
{
    private static readonly UITemplate<AdvancedGalleryUniqueTileView> UniqueTileView = new();

    /// <summary>
    /// Room number i draws into texture number i, so there are never fewer textures than rooms.
    /// </summary>
    private readonly List<AdvancedGalleryBaseRenderRoom> _renderRooms = [];
    private readonly List<RenderTexture> _textures = [];
    private TextureImage _superTileRawImage = null!;
    private Label _superTileNameText = null!;
    private UiNode _uniqueTileContainer = null!;
    private Label _descriptionText = null!;
    /// <summary>
    /// The building on show with its biome, for the info button; null when the offer has none or
    /// its config was not found.
    /// </summary>
    private AdvancedGallerySuperTilePopupArgs? _superTile;

    private static AdvancedGalleryConfig GalleryConfig => ConfigAssets.Get<AdvancedGalleryConfig>();

    public override void SetData(SpecialOfferPopupData data)
    {
        // Has to come first, because Product reads the data that the base stores.
        base.SetData(data);
        ClearPreviews();
        _descriptionText.Text = Localization.LocalizeCode(Product.DescriptionKeyCode);
        // If several buildings are on offer, the last one is shown, by its first unlock key. An
        // item without keys leaves the stage without a building.
        if (Product.GetItems().OfType<SuperFeatureShopItem>().LastOrDefault()?.UnlockKeys is [var id, ..])
            SetUpSuperTile(id);

        List<string> landmarks = [.. Product.GetItems().OfType<UniqueFeatureShopItem>().SelectMany(item => item.UnlockKeys)];
        foreach (string key in landmarks)
            CreateUniqueItem(key);
        // The container is the size of one tile, so the row shrinks with the number of landmarks:
        // three are drawn at a third of their size. Max avoids a division by zero when there are
        // none.
        _uniqueTileContainer.LocalScale = new Vector3(1f / Math.Max(1, landmarks.Count));
        // There is one line of text for all landmarks, and the last one supplies its amounts.
        if (landmarks.Count > 0)
            UpdateUniqueTileDescription(landmarks[^1]);
    }

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        UiNode card = AddCard(root, "", width: 720);
        card.Require<ColumnLayout>().Spacing = 18;
        UiNode stage = card.AddStage(new Vector2(640, 330), Color.Parse("3E8DB0")).Node;
        _superTileRawImage = stage.AddChild("Building").At(Align.BottomLeft, new Vector2(350), new Vector2(40, -40)).Add(new TextureImage { TakesHits = false });
        _superTileNameText = AddCaption(stage, Align.TopLeft, new Vector2(410, 66), new Vector2(16, -8), Align.Left);
        AddCaption(stage, Align.TopRight, new Vector2(192, 66), new Vector2(-14, -4), Align.Center).Text =
            $"<size=48>{Localization.LocalizeCode("biome_offer_best_value")}</size>\n"
            + $"<size=72>{Localization.LocalizeCode("biome_offer_best_value_number")}</size><size=60>%</size>";

        ButtonStyle round = theme.QuietButton with { Size = new Vector2(60), IconSize = 30 };
        stage.AddIconButton("info", SuperTileInfoButtonClicked, round).Node.At(Align.BottomLeft, round.Size, new Vector2(12));
        _uniqueTileContainer = stage.AddChild("Landmarks").At(Align.BottomRight, AdvancedGalleryUniqueTileView.Size, new Vector2(-14, 14));
        _uniqueTileContainer.Add<RowLayout>(row => row.Align = Align.Right);
        _descriptionText = card.AddText("", theme.Small);
        AddItems(card);
        AddPayOptions(card);
    }

    protected override void OnCloseComplete()
    {
        ClearPreviews();
        base.OnCloseComplete();
    }

    protected override void OnDestroy()
    {
        // Covers a popup that is destroyed without a completed close. After a normal close the
        // list of rooms is already empty, so nothing is destroyed twice.
        ClearPreviews();
        base.OnDestroy();
    }

    /// <summary>The texts carry their own type sizes, which are larger than the card's, so the label is scaled down.</summary>
    private static Label AddCaption(UiNode stage, Align corner, Vector2 size, Vector2 offset, Align align)
    {
        const float Scale = 0.45f;
        Label label = stage.AddLightText("", Theme.Current.Heading);
        (label.Align, label.Wraps) = (align, false);
        // The size is divided by the scale so that the label still covers the asked area: a width
        // of 410 becomes about 911, which is drawn at 0.45 as 410 again. A type size of 60 then
        // looks like 27.
        label.Node.At(corner, size / Scale, offset).LocalScale = new Vector3(Scale);
        return label;
    }

    /// <summary>The building is looked up in all biomes, since the shop sells it wherever the player is.</summary>
    private void SetUpSuperTile(string id)
    {
        _superTileNameText.Text = $"<size=42><color=#FFEA09>{Localization.LocalizeCode("chests_reward_type_supertile")}</color></size>\n"
            + $"<size=60>{Localization.LocalizeCode($"super_tile_name_{id}")}</size>";
        // The search stops at the first biome that has a config for this id, and keeps that biome,
        // as the room and the gallery popup need both.
        _superTile = ConfigAssets.Get<CoversConfig>().BiomeConfigs
            .Select(biome => biome.SuperTilesConfig.GetSuperTileConfig(id) is { } config ? new AdvancedGallerySuperTilePopupArgs(config, biome.BiomeType) : null)
            .FirstOrDefault(found => found != null);
        // Without a config the name stays on the stage, but there is no picture and the info
        // button does nothing.
        if (_superTile == null)
            return;

        AdvancedGallerySupertileRenderRoom room = GalleryConfig.SuperTileRenderRoomPrefab.Create();
        room.Init(_superTile.Config, _superTile.BiomeType);
        room.SetupForOffer();
        _superTileRawImage.Texture = Keep(room);
        // Made visible last, once the room is set up and has a texture to draw into.
        room.SetVisible(true);
    }

    private void CreateUniqueItem(string id)
    {
        World world = Runtime.Current.World;
        // A landmark unknown to the gallery gets neither a room nor a tile.
        if (world.Require<AdvancedGalleryManager>().GetUniqueTileConfig(id) is not { } tile)
            return;

        AdvancedGalleryUniqueTileRenderRoom room = GalleryConfig.UniqueTileRenderRoom.Create();
        room.Init(tile, world.Require<CoversManager>().TryGetBiomeTypeByUnlockKey(id), isForOffer: true);
        AdvancedGalleryUniqueTileView view = UniqueTileView.Create(_uniqueTileContainer);
        view.Init(tile, room, UniqueCardModes.Offer);
        // Keep gives the room its texture and returns the same one, so the tile displays what the
        // room draws.
        view.SetRenderTexture(Keep(room));
    }

    /// <summary>For a landmark that throws nothing, the offer's own description stays.</summary>
    private void UpdateUniqueTileDescription(string id)
    {
        Dictionary<EffectTypes, int> amounts = new(ThrownEffectsRow.GetAmounts(id));
        // The order matches the three places in the localized text, and a missing kind counts as
        // 0. With SoftAdd 50 and ScoreAdd 100 the text gets 50, 0 and 100.
        int[] paid = [.. new[] { EffectTypes.SoftAdd, EffectTypes.TilesAdd, EffectTypes.ScoreAdd }.Select(kind => amounts.GetValueOrDefault(kind))];
        if (paid.Sum() > 0)
            _descriptionText.Text = Localization.LocalizeCode("biome_offer_unique_tiles_reward", $"{paid[0]}", $"{paid[1]}", $"{paid[2]}");
    }

    /// <summary>Keeps a room until the popup closes, and returns the texture that it draws into. Later openings use the textures again.</summary>
    private RenderTexture Keep(AdvancedGalleryBaseRenderRoom room)
    {
        // A texture is made when all existing ones are taken. If the first opening used three, the
        // next starts with no rooms and three textures, so a new one is made just for a fourth
        // room.
        if (_textures.Count == _renderRooms.Count)
            _textures.Add(new RenderTexture(2 * GalleryConfig.PreviewSize, 2 * GalleryConfig.PreviewSize, $"Offer {_textures.Count}"));
        room.SetRenderTexture(_textures[_renderRooms.Count]);
        _renderRooms.Add(room);
        return room.RenderTexture!;
    }

    private void SuperTileInfoButtonClicked()
    {
        // Opens as an overlay, so this popup stays open underneath.
        if (_superTile != null)
            Runtime.Current.World.Require<PopupManager>().Open<AdvancedGallerySuperTilePopup, AdvancedGallerySuperTilePopupArgs>(_superTile)?.AsOverlay();
    }

    private void ClearPreviews()
    {
        _uniqueTileContainer.DestroyAllChildren(isImmediate: false);
        // The rooms are objects of their own, not children of the card, so removing the tiles does
        // not remove them. The textures are kept for Keep to hand out again.
        foreach (AdvancedGalleryBaseRenderRoom room in _renderRooms)
            room.Object.Destroy();
        _renderRooms.Clear();
        (_superTile, _superTileRawImage.Texture) = (null, null);
    }
}
