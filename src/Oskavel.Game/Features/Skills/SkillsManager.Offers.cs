/*
 * Sells more charges of a skill. OfferSkillWithPopup builds the offer from the skill's price
 * settings, and the popup reports the outcome through the Earned callback to ApplySkillOffer,
 * which adds the charges. The count of paid recharges is saved with the level, restored when it
 * resumes and cleared with the skills.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Monetization.Shop;

namespace Oskavel.Game.Features.Skills;

// Global charges are sold through a popup.
public sealed partial class SkillsManager
{
    /// <summary>How often each skill was recharged for coins in this level. It chooses the next price.</summary>
    private Dictionary<SkillTypes, int> _paidRecharges = [];

    /// <summary>Does nothing for a skill that the player doesn't have.</summary>
    public void OfferSkillWithPopup(SkillTypes type)
    {
        if (GetSkill(type) is not { } skill || _popupManager.IsBusy)
            return;

        if (Config.GetSkillPriceSettings(type) is not { Prices.Count: > 0 } settings)
        {
            Log.Error($"The skill {type} has no prices.");
            return;
        }

        // With prices 100, 200 and 300, the first offer costs 100, and after two coin purchases it
        // costs 300. The clamp keeps it at 300 from then on.
        _popupManager.OpenWithDataAndResult<AddSkillPopup, AddSkillPopupArgs, AddSkillResults>(new AddSkillPopupArgs
        {
            SkillType = type,
            SkillOfferCount = settings.SkillOfferCount,
            OfferPrice = settings.Prices[Math.Clamp(_paidRecharges.GetValueOrDefault(type), 0, settings.Prices.Count - 1)],
            OfferResourceType = settings.PriceResourceType,
            IsReward = settings.IsRewarded,
            SkillAdsPlacment = skill.GetEarnPlacementName(),
            IsOfferEnable = ShopConfig.IsPopupOffersEnabled,
            ShopProduct = _shopManager.Config.GetShopProduct(Config.SkillAddPopupOfferPlacement),
            Earned = result => ApplySkillOffer(type, settings.SkillOfferCount, result),
        });
    }

    private void ApplySkillOffer(SkillTypes type, int count, AddSkillResults result)
    {
        // Advertisements and hard currency leave the next price unchanged.
        if (result == AddSkillResults.PaidSoft)
            _paidRecharges[type] = _paidRecharges.GetValueOrDefault(type) + 1;
        // The result's number becomes the source, so Watched is tracked as 1 and PaidHard as 3.
        AddCharges(GetSkillChargesKey(type), count, (int)result);
    }
}
