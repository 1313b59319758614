/*
 * Shows one recharge offer on a card that Build creates once and SetData fills, so Build has to
 * run before SetData. Buy takes a payment through MonetizationManager, and EarnAsync waits for an
 * advertisement. Both end in CloseAsEarned, which passes the result to the caller's Earned
 * callback and then closes the popup with it. The popup itself changes no charges.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Features.Skills.Recharge;

/// <summary>Offers more charges of a skill, for a currency or an advertisement.</summary>
public sealed class AddSkillPopup : PopupWithOfferBase<AddSkillPopupArgs, AddSkillResults>
{
    private AddSkillPopupArgs? _args;
    private Image _skillImage = null!;
    private Label _offerCountText = null!;
    private Label _descriptionText = null!;
    private Button _softButton = null!;
    private Button _hardButton = null!;
    private Button _adsButton = null!;

    public AddSkillPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    /// <summary>
    /// Null without arguments or with a price of 0, so an offer that is only for an advertisement
    /// names no currency.
    /// </summary>
    protected internal override GameResourceTypes? PaysWith => _args is { OfferPrice: > 0 } ? _args.OfferResourceType : null;

    public override void SetData(AddSkillPopupArgs data)
    {
        _args = data;
        SkillConfig skill = Runtime.Current.World.Require<SkillsManager>().Config.GetSkillConfig(data.SkillType);
        Title!.Text = Localization.LocalizeCode(skill.NameKey);
        _descriptionText.Text = Localization.LocalizeCode(skill.DescriptionKey);
        _skillImage.Sprite = Sprites.Get(skill.SkillSprite);
        _offerCountText.Text = $"+ {data.SkillOfferCount}";

        // Any currency but HardCurrency uses the coin button. Both buttons are hidden first, so
        // one shown by an earlier offer can't stay. With a price of 0 neither comes back, and the
        // advertisement button depends on IsReward alone.
        Button buy = data.OfferResourceType == GameResourceTypes.HardCurrency ? _hardButton : _softButton;
        _softButton.Object.SetActive(false);
        _hardButton.Object.SetActive(false);
        buy.ShowPrice($"{data.OfferPrice}");
        buy.Object.SetActive(data.OfferPrice > 0);
        _adsButton.Object.Require<RewardedHandler>().SetPlacement(data.SkillAdsPlacment);
        _adsButton.Object.SetActive(data.IsReward);
        InitOffer(data.IsOfferEnable, data.ShopProduct);
    }

    /// <summary>Gives the charges and closes. Takes no payment.</summary>
    internal void CloseAsEarned(AddSkillResults result)
    {
        _args!.Earned(result);
        CloseWithResult(result);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "");
        card.AnchoredPosition = new Vector2(0, -26); // What the player owns stands above it.
        _offerCountText = card.AddAmount("hint");
        // The icon is reached through the amount label, so it must stay the first child of the
        // label's parent.
        _skillImage = _offerCountText.Object.Parent!.Children[0].Require<Image>();
        _skillImage.Color = Theme.Current.Ink;
        _descriptionText = card.AddText("");

        UiNode buttons = card.AddRow("Buttons", spacing: 20);
        _softButton = buttons.AddButton("-", Buy, Theme.Current.QuietButton, "coin");
        _softButton.Object.Name = "Buy for coins";
        _hardButton = buttons.AddGemButton(Buy);
        _adsButton = buttons.AddRewardedButton("", EarnAsync);
        AddOfferPlace(card);
    }

    private async Task EarnAsync()
    {
        // Only true gives charges. After any other result the offer is left as it is.
        if (await WatchAsync(_args!.SkillAdsPlacment) == true)
            CloseAsEarned(AddSkillResults.Watched);
    }

    private void Buy()
    {
        // A press while the popup isn't open must not take a payment. The pattern also rejects
        // missing arguments and keeps the currency for the steps below.
        if (!IsOpen || _args is not { OfferResourceType: var currency })
            return;

        var monetization = Runtime.Current.World.Require<MonetizationManager>();
        // The charges follow only a successful payment, booked for the eraser as
        // "Skill_add_Eraser". Otherwise the player is asked to get more of the same currency, and
        // the offer isn't closed here.
        if (monetization.TryToPay(currency, _args.OfferPrice, $"Skill_add_{_args.SkillType}"))
            CloseAsEarned(currency == GameResourceTypes.HardCurrency ? AddSkillResults.PaidHard : AddSkillResults.PaidSoft);
        else
            monetization.RequestGameResource(currency);
    }
}
