using Oskavel.Game.Rewards.Chests.Drops;

namespace Oskavel.Game.Rewards.Chests;

/// <param name="DropResult">Sorted, and the player's already.</param>
public sealed record ChestPopUpData(ChestPlacement Placement, DropResult DropResult);
