/*
 * Offers blueprints as cards: each CreateItem call adds one under _items, and a tap runs
 * SelectKey, which lays the blueprint only if TryChoose accepts the key. Build has to run first,
 * because it sets both fields.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>Lists the blueprints with still pictures. One tap chooses a blueprint and lays it on the board.</summary>
public sealed class SuperTileSelectionPanel : BaseSuperTileSelectionPanel
{
    private Label _descriptionText = null!;
    private UiNode _items = null!;

    protected override void Build(UiNode root) => (_descriptionText, _items) = AddCard(root);

    protected override void CreateItem(string key, bool isInteractable)
    {
        new UITemplate<SuperTileSelectionPanelItem>().Create(_items).Init(key, _superTilesManager, () => SelectKey(key), isInteractable);
        // The count includes the card just added, so the text is off at one card and on from two.
        _descriptionText.Object.SetActive(_items.Children.Count > 1);
    }

    protected override void SelectKey(string key)
    {
        GameDebug.Log($"Selected: {key}");
        if (TryChoose(key))
            LayBlueprint();
    }

    protected override void ClearAllItems() => _items.DestroyAllChildren(isImmediate: false);
}
