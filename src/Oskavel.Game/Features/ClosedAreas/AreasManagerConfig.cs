using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.ClosedAreas;

public sealed class AreasManagerConfig : ToggleManagerConfigBase
{
    public AreasManagerConfig() => IsEnabled = false;

    /// <summary>The lowest size in it is the size from which an area counts. What a closed area pays is its number of tiles.</summary>
    public List<RewardItem> RewardItems { get; set; } = [];

    /// <summary>In triangles; <see cref="int.MaxValue"/> without items, so that no area counts.</summary>
    public int GetMinAreaSize() => RewardItems.Count == 0 ? int.MaxValue : RewardItems.Min(static item => item.AreaSizeRange.X);

    /// <summary>The amount of the first item whose range holds the size; 0 if none does.</summary>
    public int GetAreaReward(int areaSize) =>
        RewardItems.Find(item => item.AreaSizeRange.IsInRange(areaSize)).RewardAmount;

    /// <summary>Takes the items as steps that follow each other from the lowest size on. Beyond the last, all three results are 0.</summary>
    public int GetAreaReward(int size, out int stepProgress, out int stepSize)
    {
        int remaining = size - GetMinAreaSize();
        foreach ((Vec2Int range, int amount) in RewardItems)
        {
            int span = range.Y - range.X;
            if (span >= remaining)
            {
                (stepProgress, stepSize) = (remaining, span + 1);
                return amount;
            }

            remaining -= span;
        }

        stepProgress = stepSize = 0;
        return 0;
    }

    public bool IsMaxReward(int reward) => reward == RewardItems.Select(static item => item.RewardAmount).DefaultIfEmpty().Max();
}
