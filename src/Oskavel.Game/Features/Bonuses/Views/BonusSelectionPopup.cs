/*
 * Shows the offer on three cards that are built once and refilled by SetData. A selected radio
 * button leads through PickSelected to the base's Pick, which calls back ShowTaken and ShowRest.
 * ClaimAll goes past Pick: it pays first, then takes every bonus and closes. CanClaimAll governs
 * both the visibility of that button and its action, so ShowClaimAll has to run whenever one of
 * its conditions may have changed.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>The Classic selection: cards that stay in their places, and a button that buys all of them for gems.</summary>
public sealed class BonusSelectionPopup : BonusSelectionPopupBase
{
    private const string ClaimAllPlace = "bonus_selection_popup_claim_all";

    private readonly List<BonusSelectionItemView> _items = [];
    private RadioButtonGroup _radioButtonGroup = null!;
    private Button _claimAllButton = null!;
    private bool _claimAllPerformed;

    /// <summary>
    /// The configured level itself is not enough: with a value of 10, the button is enabled from a
    /// progress of 11.
    /// </summary>
    public static bool ClaimAllEnabled => GameModel.Progress > QuendleExt.GetQuendleGameConfig().bonus_claim_all_enabled_level;

    public static int ClaimAllPrice => QuendleExt.GetQuendleGameConfig().bonus_claim_all_price;

    protected internal override bool KeepsStatusBar => ClaimAllEnabled;

    protected internal override GameResourceTypes? PaysWith => CanClaimAll ? GameResourceTypes.HardCurrency : null;

    protected override bool NeedInterstitial => !_claimAllPerformed;

    /// <summary>
    /// Offered only before the first pick and while no further pick is paid for. A missing UI
    /// manager counts as visible, since null is not equal to false.
    /// </summary>
    private bool CanClaimAll =>
        ClaimAllEnabled && !HasPicked && BonusOffer.PaidPicks == 0 && _uiManager?.BonusClaimAllIsVisible.Value != false;

    public override void SetData(BonusSelectionPopupArgs data)
    {
        // Comes first, since it clears the picks that CanClaimAll looks at and sets the bonuses
        // and the biome used below.
        base.SetData(data);
        _claimAllPerformed = false;
        IReadOnlyList<Bonus> bonuses = GetCurrentBonuses();
        foreach (BonusSelectionItemView item in _items)
        {
            // Cards beyond the offer are hidden and the rest centred: two bonuses stand at -142
            // and 142, three at -284, 0 and 284.
            item.Object.SetActive(item.Id < bonuses.Count);
            ((UiNode)item.Object).AnchoredPosition = BonusFace.Placement(item.Id, bonuses.Count);
            if (item.Id < bonuses.Count)
                item.SetData(bonuses[item.Id], Biome);
        }

        _radioButtonGroup.ResetSelectedButton();
        _claimAllButton.ShowPrice(Localization.Format("bonus_selection_claim_all", ClaimAllPrice));
        ShowClaimAll();
    }

    protected override void Build(UiNode root)
    {
        (UiNode container, UiNode footer) = AddFrame(root, BonusFace.Height);
        ((UiNode)container.Parent!).AnchoredPosition = new Vector2(0, -30); // The player's gems stand above it.
        for (int index = 0; index < MostBonuses; index++)
        {
            UiNode node = container.AddChild($"Gift {index + 1}");
            // The Id is the card's index in the offer and in the list, and SetData and ShowTaken
            // rely on both being the same.
            _items.Add(node.Add(new BonusSelectionItemView(node) { Id = index }));
        }

        _radioButtonGroup = container.Add(new RadioButtonGroup { Buttons = _items });
        _claimAllButton = footer.AddButton("Claim all", ClaimAll, Theme.Current.QuietButton with { Size = new Vector2(300, 64) }, "gem");
    }

    protected override void OnCreate()
    {
        _radioButtonGroup.Selected.Subscribe(index => TaskUtils.AvoidUnobserved(PickSelected(index))).AddTo(_compositeDisposable);
        _uiManager?.BonusClaimAllIsVisible.Subscribe(_ => ShowClaimAll()).AddTo(_compositeDisposable);
    }

    protected override Task ShowTaken(int index)
    {
        // The check mark is not waited for, so after the last pick the popup begins to close at
        // once.
        _items[index].BonusUse();
        return Task.CompletedTask;
    }

    protected override void ShowRest(bool isForAds)
    {
        // A pick has been made by now, so this hides the button.
        ShowClaimAll();
        foreach (BonusSelectionItemView item in _items.Where(static item => !item.IsUsed))
            item.MarkAsAdditional(isForAds);
    }

    private void ShowClaimAll() => _claimAllButton.Object.SetActive(CanClaimAll);

    private async Task PickSelected(int index)
    {
        await Pick(index);
        _radioButtonGroup.ResetSelectedButton(); // After a declined advertisement the same card can be picked again.
    }

    private void ClaimAll()
    {
        // Checked again at the tap, so that nothing is paid when the popup is closed or a card has
        // been picked.
        if (!IsOpen || !CanClaimAll)
            return;

        var monetization = Runtime.Current.World.Require<MonetizationManager>();
        if (!monetization.TryToPay(GameResourceTypes.HardCurrency, ClaimAllPrice, ClaimAllPlace))
        {
            monetization.RequestGameResource(GameResourceTypes.HardCurrency);
            return;
        }

        // Makes the result report that no interstitial is needed.
        _claimAllPerformed = true;
        // The first bonus is free, so only the others count as paid: three bonuses add 2.
        BonusOffer.PaidPicks += GetCurrentBonuses().Count - 1;
        // Take does not check for repeated picks. CanClaimAll has made sure that there was none
        // before.
        for (int index = 0; index < GetCurrentBonuses().Count; index++)
            Take(index);
        Close();
    }
}
