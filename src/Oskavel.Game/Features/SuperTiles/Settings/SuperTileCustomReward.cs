namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <summary>What one blueprint pays in place of the rates.</summary>
public readonly record struct SuperTileCustomReward(string? SuperTileId, List<SuperTileReward>? Rewards);
