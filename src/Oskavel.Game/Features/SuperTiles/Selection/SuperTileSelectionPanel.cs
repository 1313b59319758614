using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>Lists the blueprints with still pictures. One tap chooses a blueprint and lays it on the board.</summary>
public sealed class SuperTileSelectionPanel : BaseSuperTileSelectionPanel
{
    private Label _descriptionText = null!;
    private UiNode _items = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = root.Fill(new Insets(0) with { Bottom = 110 }).AddPanel(name: "Card").Node;
        card.Add<ColumnLayout>(column => (column.Spacing, column.Padding, column.Align) = (14, new Insets(22), Align.Top));
        card.Add<ContentFitter>();
        card.Add<FitsScreen>();
        _descriptionText = card.AddText(Localization.LocalizeCode("super_tile_choose"), Theme.Current.Heading);
        _items = card.AddRow("Blueprints", spacing: 16);
    }

    protected override void CreateItem(string key, bool isInteractable)
    {
        new UITemplate<SuperTileSelectionPanelItem>().Create(_items).Init(key, _superTilesManager, () => SelectKey(key), isInteractable);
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
