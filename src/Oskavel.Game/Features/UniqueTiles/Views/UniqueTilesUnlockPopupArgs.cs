using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>A caller names the terms of an offer; the <see cref="UniqueTilesManager"/> adds the tile. With no way to pay, it is free.</summary>
public sealed class UniqueTilesUnlockPopupArgs : PopupWithOfferArgs
{
    /// <summary>The text code of the tile's name.</summary>
    public string Name { get; init; } = "";

    public string UnlockKey { get; init; } = "";

    public BiomeTypes BiomeType { get; init; }

    public CoverTypes CoverTypes { get; init; }

    /// <summary>It can be had for an advertisement.</summary>
    public bool IsReward { get; init; }

    /// <summary>It can be had for hard currency.</summary>
    public bool IsHardEnable { get; init; }

    public int HardPrice { get; init; }

    /// <summary>Shown crossed out; 0 shows nothing.</summary>
    public int HardPriceBeforeDiscount { get; init; }

    /// <summary>Decides which counters of accepted and declined offers move.</summary>
    public RewardSourceTypes CurrencyType { get; init; }

    /// <summary>Called in the frame in which the player pays, so that the price and the tile are stored together.</summary>
    public Action? Taken { get; set; }
}
