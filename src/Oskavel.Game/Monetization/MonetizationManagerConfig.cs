using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Monetization;

/// <summary>Times are in seconds. Values that also have a remote setting use it while the SDK is in use.</summary>
public sealed class MonetizationManagerConfig : ManagerConfigBase
{
    /// <summary>Shown in place of an advertisement in the mode <see cref="AdsModes.Dev"/>.</summary>
    internal ITemplate<DevAdsPopup> DevAdsPopup => DevPopupBase.TemplateOf<DevAdsPopup>();

    /// <summary>How long the player does nothing before an advertisement may come.</summary>
    public float IdleInterTimerDelay { get => Remote?.ads_interstitial_idle_timer_delay ?? field; set; } = 30;

    /// <summary>The first main level with a banner.</summary>
    public int MinSessionIdToShowBanner { get => Remote?.ads_banner_session_id_to_show ?? field; set; } = 1;

    // The bag of soft currency that can be had for an advertisement

    public int SoftBagRewardBaseCount { get => Remote?.shop_softbag_reward_base ?? field; set; } = 200;

    /// <summary>How much more it holds for each main level that is won.</summary>
    public int SoftBagRewardPerProgress { get => Remote?.shop_softbag_reward_perprogerss ?? field; set; } = 50;

    /// <summary>How much more it holds each time it is taken.</summary>
    public int SoftBagRewardPerUse { get => Remote?.shop_softbag_reward_peruse ?? field; set; } = 50;

    /// <summary>How often it can be taken after a level is won.</summary>
    public int SoftBagMaxCharge { get => Remote?.shop_softbag_charges ?? field; set; } = 2;

    // Tickets that are spent in place of watching an advertisement

    public bool IsSkipTicketsEnable { get => Remote?.game_is_skiptickets_enable.IsOn() ?? field; set; }

    /// <summary>How long no other advertisement comes after a ticket was spent.</summary>
    public float SkipTicketBlockInterTimer { get => Remote?.ads_block_interstitial_skiptikects_timer ?? field; set; } = 7;

    public SoundPlacements NotEnoughMoneySound { get; set; } = SoundPlacements.NOT_ENOUGH_MONEY;
    public SoundPlacements SoftAddPlacement { get; set; } = SoundPlacements.SOFT_ADDED;
}
