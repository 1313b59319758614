/*
 * Lets the player pick a perk from a grid and buy its next level. Build lays out the card, and
 * OnWake subscribes to the manager: its enabled state rebuilds the items, its availability
 * refreshes the button. Clicks on items arrive in OnItemSelected, which stores the selection that
 * RefreshButton and Upgrade work from. Purchases go through PerkManager.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>All perks at a glance. The player selects one, reads what it does, and buys its next level.</summary>
public sealed class PerksPopup : Popup
{
    private readonly List<PerkPopupItem> _items = [];
    [Peer] private PerkManager _perkManager = null!;
    private UiNode _itemsRoot = null!;
    private Label _descriptionText = null!;
    private Button _upgradeButton = null!;
    private Label _upgradeButtonText = null!;
    private PerkPopupItem? _selectedItem;

    public PerksPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    protected internal override GameResourceTypes? PaysWith => GameResourceTypes.Soft;

    /// <summary>
    /// Null clears the selection: no item keeps its rim, the text asks the player to choose, and
    /// the button is empty and disabled.
    /// </summary>
    public void OnItemSelected(PerkPopupItem? perkItem)
    {
        _selectedItem = perkItem;
        foreach (PerkPopupItem item in _items)
            item.Select(item == perkItem);
        _descriptionText.Text = Localization.LocalizeCode(perkItem?.Perk.Config.DescKey ?? "talents_choose");
        RefreshButton();
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("menu_talents"), width: 620);
        card.Require<ColumnLayout>().Spacing = 14;
        _itemsRoot = card.AddChild("Perks");
        _itemsRoot.Add(new GridLayout { Columns = 3, CellSize = new Vector2(172, 144), Spacing = new Vector2(10) });
        _descriptionText = card.AddText("");
        _descriptionText.Node.Add<LayoutItem>(item => item.PreferredHeight = 66);
        _upgradeButton = card.AddButton("-", Upgrade, icon: "coin");
        _upgradeButton.Object.Name = "Upgrade";
        _upgradeButtonText = _upgradeButton.Object.RequireInChildren<Label>();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _perkManager.IsEnabledReactiveProperty.Subscribe(_ => CreateItems()).AddTo(_compositeDisposable);
        _perkManager.OnAvailabilityChangedAsObservable().Subscribe(_ => RefreshButton()).AddTo(_compositeDisposable);
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        // An existing selection is kept. Otherwise the first perk that can be bought wins, then
        // the first unlocked one, then none. With A locked, B unlocked but too dear and C
        // affordable, C is selected; without C it would be B.
        if (_selectedItem == null)
            OnItemSelected(_items.Find(item => _perkManager.CanBeUpgradedAndEnoughSoft(item.PerkType)) ?? _items.Find(static item => item.Perk.IsUnlocked));
    }

    private void CreateItems()
    {
        // The old nodes aren't destroyed at once, so the list is emptied separately to keep old
        // items out of later selections.
        _itemsRoot.DestroyAllChildren(isImmediate: false);
        _items.Clear();
        foreach (PerkBase perk in _perkManager.Perks.Values)
        {
            _items.Add(new UITemplate<PerkPopupItem>().Create(_itemsRoot));
            _items[^1].Init(_perkManager, this, perk);
        }

        // Drops a selection that still points to a removed item, and takes the rim off the new
        // ones.
        OnItemSelected(null);
    }

    private void RefreshButton()
    {
        PerkBase? perk = _selectedItem?.Perk;
        _upgradeButton.IsInteractable = perk != null && _perkManager.CanBeUpgradedAndEnoughSoft(perk.GetPerkType());
        // The order of the cases matters: a locked perk reads as closed even if it has no next
        // level, and a price is shown only when both earlier checks have passed. Lack of coins
        // leaves the price visible and only disables the button.
        _upgradeButton.Price = _upgradeButtonText.Text = perk switch
        {
            null => "",
            { IsUnlocked: false } => Localization.LocalizeCode("talent_closed"),
            _ when !perk.CanBeUpgraded() => Localization.LocalizeCode("max"),
            _ => $"{_perkManager.GetUpgradePrice(perk.GetPerkType())}",
        };
    }

    private void Upgrade()
    {
        // The sound depends on the manager's answer, so a refused purchase stays silent. The
        // button's text is renewed by the availability subscription, not here.
        if (_selectedItem != null && _perkManager.UpgradePerk(_selectedItem.PerkType))
            SoundManager.Instance.PlaySound(SoundPlacements.PERK_UPGRADE);
    }
}
