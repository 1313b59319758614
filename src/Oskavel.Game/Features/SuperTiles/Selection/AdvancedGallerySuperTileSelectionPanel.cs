/*
 * Turns each option of the pending tile into a card and keeps the marked card in step with the
 * choice. The base class calls CreateItem, SelectKey and ClearAllItems as the pending tile
 * changes, and a click on a card ends in SelectKey too. That only marks the card and records the
 * key through TryChoose; it lays nothing on the board. When the current super tile becomes null,
 * the mark goes.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>Shows the blueprints with live previews. A tap marks one, and the confirm bar then lays it on the board.</summary>
public sealed class AdvancedGallerySuperTileSelectionPanel : BaseSuperTileSelectionPanel
{
    private readonly List<AdvancedGallerySuperTileSelectionPanelItem> _items = [];
    private AdvancedGalleryManager _advancedGalleryManager = null!;
    private Label _descriptionText = null!;
    private UiNode _row = null!;

    public override void Init(ConfirmUI confirmUI)
    {
        // Fetched before base.Init, whose subscriptions can deliver a pending tile at once and so
        // reach CreateItem, which needs the gallery.
        _advancedGalleryManager = Runtime.Current.World.Require<AdvancedGalleryManager>();
        base.Init(confirmUI);
        _superTilesManager.CurrentSuperTile.Where(static current => current == null).Subscribe(_ => Deselect()).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root) => (_descriptionText, _row) = AddCard(root);

    /// <summary>A blueprint that the level's biome lacks gets no card.</summary>
    protected override void CreateItem(string key, bool isInteractable)
    {
        if (_superTilesManager.GetSuperTileConfig(key) is not { } config)
            return;

        AdvancedGallerySuperTileSelectionPanelItem item = new UITemplate<AdvancedGallerySuperTileSelectionPanelItem>().Create(_row);
        // The number of cards so far picks the texture: the first card takes entry 0, the second
        // entry 1. A skipped key uses none up.
        RenderTexture? texture = _advancedGalleryManager.SuperTilesRenderTexturesPool[_items.Count];
        item.Init(config, _superTilesManager.Biome, _advancedGalleryManager, texture, () => SelectKey(key), isInteractable);
        _items.Add(item);
        // The heading asks for a choice, so it shows only from the second card on.
        _descriptionText.Object.SetActive(_items.Count > 1);
    }

    protected override void SelectKey(string key)
    {
        // Must come before the marking: when the current super tile turns null, Deselect runs and
        // would take the mark off the new card.
        _superTilesManager.ClearCurrent();

        // A saved tile may name its blueprint by a former id.
        string? id = _superTilesManager.GetSuperTileConfig(key)?.UniqId;
        foreach (AdvancedGallerySuperTileSelectionPanelItem item in _items)
            item.SetSelected(item.Key == id);
        TryChoose(key);
    }

    protected override void ClearAllItems()
    {
        _row.DestroyAllChildren(isImmediate: false);
        // Also restarts the texture index at 0 for the next tile's cards.
        _items.Clear();
    }

    private void Deselect() => _items.Find(item => item.IsSelected)?.SetSelected(false);
}
