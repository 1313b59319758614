namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <summary>A reward that grows with the blueprint.</summary>
/// <param name="SizeMultiplier">Paid for each hex.</param>
/// <param name="AdditionalRewardAmount">Paid once.</param>
public readonly record struct SuperTileRewardRates(SuperTileRewardType RewardType, int SizeMultiplier, int AdditionalRewardAmount);
