/*
 * Pays its stars as score at its own place in the world, with the cover and amount that
 * InitScorePickup stored.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Stars that a cover has earned.</summary>
public sealed class ScorePickUp : PickUp
{
    public CoverTypes CoverType { get; private set; }
    public int RewardAmount { get; private set; }

    public override PickUpTypes GetPickupType() => PickUpTypes.Score;

    /// <summary>
    /// Has to run before Pay, as RewardAmount is 0 until then.
    /// </summary>
    public void InitScorePickup(CoverTypes coverType, int rewardAmount) => (CoverType, RewardAmount) = (coverType, rewardAmount);

    protected override void Pay() => GameManager.AddScoreInWorldPos(Object.Position, RewardAmount);
}
