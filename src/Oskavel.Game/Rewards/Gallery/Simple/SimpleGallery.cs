/*
 * Shows landmark cards in a scrolling grid, sorted by rank or by biome. Both orders go through
 * ShowCards, which empties the grid, fills the queue and makes the first cards; OnFrame then takes
 * one more tile from the queue each frame. Cards for advertisements report back through
 * RewardedShown, upon which Claim unlocks the tile and swaps the card for a normal one. Closing
 * the gallery shows an empty list, which drops both the cards and the queue.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Simple;

/// <summary>The landmarks of all biomes in one list: first those to be had for an advertisement, then the player's, then the missing.</summary>
public sealed class SimpleGallery : GalleryBase
{
    /// <summary>The others follow one a frame.</summary>
    private const int CardsAtOnce = 7;
    private const float Spacing = 14;

    /// <summary>
    /// Tiles that still wait for their card. ShowCards refills it and CreateCards drains it.
    /// </summary>
    private readonly Queue<GalleryUniqueTile> _toCreate = [];
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    private ScrollView _list = null!;
    private GridLayout _grid = null!;
    private Label _collectionSizeLabel = null!;
    private UiNode _sortedByBiomeSign = null!;
    /// <summary>
    /// The full collection as of the last SortByRank. The counter needs it, whatever order is on
    /// show.
    /// </summary>
    private List<GalleryUniqueTile> _tiles = [];

    private bool AreAdsAllowed => _uniqueTilesManager.Config.IsUniqueAvailableForAdsFromGallery;

    /// <summary>Lists the landmarks biome by biome, in the order of the map, until the gallery is opened again or the switch is tapped.</summary>
    public void SortByBiome()
    {
        // Tiles without tile data are left out here, even locked ones. SortByRank passes them on,
        // and there a locked one still gets its question mark.
        ShowCards(_uniqueTilesManager.GetAllUniqueTilesData().Where(static tile => tile.HexCoverData != null));
        _sortedByBiomeSign.SetActive(true);
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        UiNode panel = root.AddChild("Content").Fill(Margins).AddPanel(name: "Cabinet").Node.Fill();
        _collectionSizeLabel = panel.AddText("", Theme.Current.Heading);
        _collectionSizeLabel.Node.AlongTop(64);
        ButtonStyle quiet = Theme.Current.QuietButton;
        quiet = quiet with { Face = quiet.Face.WithRadius(16), Text = quiet.Text with { Size = 22 }, Size = new Vector2(170, 48), Padding = new Insets(8, 2) };
        Button byBiome = panel.AddButton(Localization.LocalizeCode("gallery_by_biome"), SwitchOrder, quiet);
        byBiome.Node.At(Align.TopRight, quiet.Size, new Vector2(-16, -12));
        _sortedByBiomeSign = byBiome.Node.AddDisc("On", 26, Theme.Current.BrightAccent).Node.At(Align.TopRight, new Vector2(26), new Vector2(8));
        _sortedByBiomeSign.AddIcon("check", 17);
        _list = panel.AddList();
        _list.Node.Fill(new Insets(10, 8 + Theme.Current.Panel.Shape.Lip, 10, 64));
        _grid = _list.Content!.AddChild("Cards").Add(new GridLayout { CellSize = DecorUiItem.Size, Spacing = new Vector2(Spacing), Align = Align.Top });
    }

    protected override void OnActivate()
    {
        // Must run before UpdateCounterLabel, as it loads the tiles that the label counts.
        SortByRank();
        UpdateCounterLabel();
        _uniqueTilesManager.ResetContentAvailable();
    }

    /// <summary>
    /// Emptying the queue matters as much as removing the cards, or later frames could go on adding
    /// to a closed gallery.
    /// </summary>
    protected override void OnDeactivate() => ShowCards([]);

    protected override void OnFrame()
    {
        CreateCards(1);
        Vector2 size = ((UiNode)Object).Size;
        // Each column takes a card and a gap, 200 + 14 = 214, so a list 870 wide gets 4 columns. A
        // list narrower than that still gets one.
        _grid.Columns = Math.Max(1, (int)(_list.Node.Size.X / (DecorUiItem.Size.X + Spacing)));

        // On an upright screen the menu's title needs a row of its own.
        ((UiNode)_list.Node.Parent!).OffsetMax = new Vector2(0, size.X > size.Y ? 0 : -96);
    }

    private void ShowCards(IEnumerable<GalleryUniqueTile> tiles)
    {
        _toCreate.Clear();
        _grid.Node.DestroyAllChildren(isImmediate: false);
        foreach (GalleryUniqueTile tile in tiles)
            _toCreate.Enqueue(tile);
        CreateCards(CardsAtOnce);
    }

    private void SortByRank()
    {
        _tiles = _uniqueTilesManager.GetAllUniqueTilesData();
        // OrderBy is stable, so tiles of equal rank keep the manager's order.
        ShowCards(_tiles.OrderBy(RankOf));
        _sortedByBiomeSign.SetActive(false);
    }

    private void SwitchOrder()
    {
        // The sign doubles as the record of which order is on show, so whoever changes the order
        // must set it too.
        if (_sortedByBiomeSign.ActiveSelf)
            SortByRank();
        else
            SortByBiome();
    }

    /// <summary>
    /// While advertisements are not allowed, a tile available for one ranks with the missing.
    /// </summary>
    private int RankOf(GalleryUniqueTile tile) => tile.UnlockState switch
    {
        UnlockState.AvailableForAds when AreAdsAllowed => 0,
        UnlockState.Unlocked => 1,
        _ => 2,
    };

    private void CreateCards(int count)
    {
        // The count falls for each tile taken, also for one that gets no card, such as an unlocked
        // tile without tile data. A frame may therefore add nothing.
        for (; count > 0 && _toCreate.TryDequeue(out GalleryUniqueTile? tile); count--)
        {
            if (tile.UnlockState == UnlockState.Locked)
                AddLockedCard();
            else if (tile is { UnlockState: UnlockState.Unlocked, HexCoverData: not null })
                AddCard<DecorUiItem>(tile);
            else if (tile is { UnlockState: UnlockState.AvailableForAds, HexCoverData: not null } && AreAdsAllowed)
                AddCardForAds(tile);
        }
    }

    private void AddLockedCard() => _grid.Node.AddPanel(Theme.Current.Card, "Locked").Node.AddIcon("question", 72, Theme.Current.Track.Color);

    private T AddCard<T>(GalleryUniqueTile tile)
        where T : DecorUiItem, new()
    {
        T card = new UITemplate<T>().Create(_grid.Node);
        UniqueTile landmark = Runtime.Current.World.Require<AdvancedGalleryManager>().GetUniqueTileConfig(tile.UnlockKey)!;
        card.Init(tile, LandmarkPictures.Of(landmark, tile.HexCoverData!.Biome));
        return card;
    }

    private void AddCardForAds(GalleryUniqueTile tile)
    {
        DecorUiItemForAds card = AddCard<DecorUiItemForAds>(tile);
        // The filter stands before Take, so an advertisement that earned nothing does not use up
        // the subscription and the player can try again. The first success ends it, so Claim runs
        // once per card.
        card.RewardedShown.Where(static isEarned => isEarned).Take(1).Subscribe(_ => TaskUtils.AvoidUnobserved(Claim(tile, card)));
    }

    /// <summary>The tile is the player's also when the gallery was closed during the advertisement.</summary>
    private async Task Claim(GalleryUniqueTile tile, DecorUiItemForAds adCard)
    {
        GameModel.SetUnlock(tile.UnlockKey, UnlockState.Unlocked, nameof(SimpleGallery));
        // The cards went when the gallery closed, so there is nothing left to swap.
        if (!IsActivated)
            return;

        await _uniqueTilesManager.ShowClaimUniqueTilePopup(tile);
        // The list may have been rebuilt while the popup was open, which destroys this card.
        if (!adCard.Alive())
            return;

        // The tile still carries its old state, hence the copy. The picture's state comes from
        // GameModel, so SetUnlock has to come first for it to be more than a silhouette. The new
        // card takes over the place of the old one in the grid.
        AddCard<DecorUiItem>(tile with { UnlockState = UnlockState.Unlocked }).Object.SiblingIndex = adCard.Object.SiblingIndex;
        adCard.Object.Destroy();
        UpdateCounterLabel();
    }

    /// <summary>
    /// Asks GameModel and not the listed tiles, whose state is from loading, so a tile claimed
    /// since then counts.
    /// </summary>
    private void UpdateCounterLabel() =>
        _collectionSizeLabel.Text = $"{_tiles.Count(tile => GameModel.IsUnlocked(tile.UnlockKey))}/{_tiles.Count}";
}
