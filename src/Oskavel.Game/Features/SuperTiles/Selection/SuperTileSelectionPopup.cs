/*
 * Lets the player choose a blueprint and returns its key as the popup's result. Build makes the
 * row, SetData fills it with one card per key, and a tap goes through SelectKey, which closes the
 * popup. SetData needs the row, so Build has to run before it.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>The choice of a blueprint as a popup. Only a choice closes it.</summary>
public sealed class SuperTileSelectionPopup : PopupWithDataAndResult<SuperTileSelectionPopupData, SuperTileSelectionPopupResult>
{
    private UiNode _items = null!;

    public IReadOnlyList<string> Keys { get; private set; } = [];

    public override void SetData(SuperTileSelectionPopupData data)
    {
        Keys = data.Keys;
        // Clears the cards of an earlier call, so that two offers don't mix in the row.
        _items.DestroyAllChildren(isImmediate: false);
        SuperTilesManager manager = Runtime.Current.World.Require<SuperTilesManager>();
        foreach (string key in Keys)
            new UITemplate<SuperTileSelectionPanelItem>().Create(_items).Init(key, manager, () => SelectKey(key), isInteractable: true);
    }

    public void SelectKey(string key)
    {
        GameDebug.Log($"Selected: {key}");
        CloseWithResult(new SuperTileSelectionPopupResult(key));
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("super_tile_choose"), closes: false);
        // Lets the card grow with the row, whose width depends on the number of keys.
        card.Require<ContentFitter>().FitsWidth = true;
        _items = card.AddRow("Blueprints", spacing: 16);
    }
}
