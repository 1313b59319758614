using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.ClosedAreas;

/// <param name="AreaSizeRange">The lowest and the highest size of an area, in triangles.</param>
public readonly record struct RewardItem(Vec2Int AreaSizeRange, int RewardAmount);
