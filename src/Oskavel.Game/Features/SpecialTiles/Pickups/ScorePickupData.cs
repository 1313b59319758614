/*
 * Adds the cover and the star reward to what every pickup saves.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

public sealed class ScorePickupData : PickupData
{
    public CoverTypes CoverType { get; set; }

    /// <summary>In stars.</summary>
    public int RewardAmount { get; set; }
}
