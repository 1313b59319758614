using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>What the player can have to go on with a level that has run out of tiles.</summary>
public sealed class LevelEndAdsPopupArgs : PopupWithOfferArgs
{
    public int RewardTilesCount { get; init; }

    /// <summary>For an advertisement.</summary>
    public bool ShowRewardedButton { get; init; }

    /// <summary>For hard currency.</summary>
    public bool ShowBuyButton { get; init; }

    public int BuyCost { get; init; }

    /// <summary>How often a level can be gone on with.</summary>
    public int LevelsAdsReviveCount { get; init; }

    /// <summary>How often it has been.</summary>
    public int ContinuesCount { get; init; }

    /// <summary>Whoever declines loses the land.</summary>
    public bool EndsLand { get; init; }

    /// <summary>Called in the moment in which the tiles are paid for; the popup closes after it.</summary>
    public Action? Earned { get; init; }
}
