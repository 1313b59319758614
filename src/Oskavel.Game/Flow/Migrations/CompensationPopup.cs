/*
 * Lists the resources owed to the player as cards in rows, and has the MigrationManager grant them
 * when the popup starts to close. Build makes the empty labels and the items container, so it has
 * to run before SetData, which fills them. The button does no more than close; the grant hangs on
 * OnCloseStart.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>Shows what the player gets for what a release has taken away. Every way of closing it collects.</summary>
public sealed class CompensationPopup : PopupWithData<CompensationPopupArgs>
{
    private const int ItemsInRow = 4;

    private readonly UITemplate<CompensationRewardItem> _itemTemplate = new();
    private Label _versionText = null!;
    private Label _descriptionText = null!;
    private UiNode _itemsContainer = null!;
    private MigrationManager? _migrationManager;

    public CompensationPopup() => Prewarm = false;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(CompensationPopupArgs data)
    {
        _migrationManager = data.MigrationManager;
        _versionText.Text = $"V {data.Version}";
        _descriptionText.Text = Localization.LocalizeCode(data.CustomTextKey == "" ? "compensation_popup_descr" : data.CustomTextKey);
        // Iterates over a copy, since destroying a row can change the children being walked.
        foreach (SceneObject row in _itemsContainer.Children.ToArray())
            row.Destroy();
        // Filtering comes before chunking, so zero amounts leave no gaps: six positive amounts
        // make a row of four and a row of two.
        foreach (KeyValuePair<GameResourceTypes, int>[] items in data.Compensations.Where(static item => item.Value > 0).Chunk(ItemsInRow))
        {
            UiNode row = _itemsContainer.AddRow("Row", spacing: 12);
            foreach ((GameResourceTypes type, int amount) in items)
                _itemTemplate.Create(row).Init(ConfigAssets.Get<CompensationPopupConfig>().Icons.GetValueOrDefault(type), amount);
        }
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("compensation_popup_title"));
        _versionText = card.AddText("", Theme.Current.Small with { Font = Font.Bold });
        _descriptionText = card.AddText("");
        _itemsContainer = card.AddChild("Items");
        _itemsContainer.Add<ColumnLayout>(column => (column.Spacing, column.FillsAcross) = (12, true));
        card.AddButton(Localization.LocalizeCode("compensation_popup_collect"), () => Close());
    }

    protected override void OnCloseStart()
    {
        base.OnCloseStart();
        // The manager grants from its own dictionary, not from the amounts shown here. Without
        // SetData there is no manager and nothing is collected.
        _migrationManager?.CollectCompensation();
    }
}
