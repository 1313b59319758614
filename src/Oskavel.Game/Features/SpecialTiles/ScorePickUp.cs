/*
 * Adds its stored amount to the score, shown at its own position, when it is interacted with.
 * InitScorePickup has to run first, because the amount is 0 until then.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Stars that a cover has earned.</summary>
public sealed class ScorePickUp : PickUp
{
    public CoverTypes CoverType { get; private set; }
    public int RewardAmount { get; private set; }

    public override PickUpTypes GetPickupType() => PickUpTypes.Score;

    public override void Interact()
    {
        // Without a GameManager in the world no stars are added, but the base interaction still
        // runs.
        Runtime.Current.World.Find<GameManager>()?.AddScoreInWorldPos(Object.Position, RewardAmount);
        base.Interact();
    }

    public void InitScorePickup(CoverTypes coverType, int rewardAmount) => (CoverType, RewardAmount) = (coverType, rewardAmount);
}
