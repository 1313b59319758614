namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>The section of the remote settings that says how advertisements are shown. Times are in seconds.</summary>
public sealed class AdsSettings
{
    /// <summary>The publisher's id for in-play advertisements; while it is empty there are no such advertisements.</summary>
    public string inplay_id = "";

    /// <summary>How long a promotion stays in its slot.</summary>
    public int cross_refresh_timeout = 30;

    /// <summary>How long an in-play advertisement stays in its slot.</summary>
    public int inplay_refresh_timeout = 30;

    /// <summary>How many times the income of a promotion an in-play advertisement must bring to take its slot.</summary>
    public float inplay_coef = 1;

    /// <summary>Unless 0, <see cref="Quendle.showInterstitialWithPopup"/> counts down before the interstitial.</summary>
    public int qn_interstitial_popup_enabled;

    /// <summary>The length of that countdown when the caller names no length.</summary>
    public int qn_interstitial_popup_delay = 3;

    /// <summary>Null when no interstitial is replaced by the offer of a reward.</summary>
    public OfferSettings? marn_config;

    public sealed class OfferSettings
    {
        /// <summary>1 switches the offer off at all places.</summary>
        public int disable;

        /// <summary>The places whose interstitial is replaced by the offer; the empty text means all places.</summary>
        public List<string>? force_placements;
    }
}
