using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.SuperTiles.Settings;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>What is thrown and how far. The authored and the remote settings have this same form.</summary>
public sealed class ThrowingSettings
{
    /// <summary>The nearest and the farthest of the rings around the source that are tried first.</summary>
    public Vec2Int ThrowRange { get; set; } = new(2, 3);

    /// <summary>The shortest and the longest flight, in seconds.</summary>
    [JsonProperty("ThrowDuration")]
    public Vec2 ThrowDurationRange { get; set; } = new(1, 3);

    /// <summary>The farthest ring that is tried at all.</summary>
    public int ThrowMaxDist { get; set; } = 6;

    [JsonProperty("Unique")]
    public List<ThrowingItem> UniqItems { get; set; } = [];

    /// <summary>For landmarks without an item.</summary>
    public List<SaveDataWeighted> UniqueFallbacks { get; set; } = [];

    [JsonProperty("Mode")]
    public SuperThrowingModes SuperThrowMode { get; set; }

    public List<SuperTileRewardRates> SuperRewardRates { get; set; } = [];

    [JsonProperty("Super")]
    public List<ThrowingItem> SuperItems { get; set; } = [];

    /// <summary>For super tiles without an item.</summary>
    public List<SaveDataWeighted> SuperFallbacks { get; set; } = [];

    public bool IsThrowRangeValid() => ThrowRange.X > 0 && ThrowRange.Y >= ThrowRange.X;

    public bool IsThrowDurationValid() => ThrowDurationRange.X > 0 && ThrowDurationRange.X <= ThrowDurationRange.Y;

    public bool IsThrowMaxDistValid() => ThrowMaxDist >= Math.Max(1, ThrowRange.Y);

    public ThrowingItem? GetThrowingPredefinedUniqItem(string? tileId) => Find(UniqItems, tileId);

    public SaveDataWeighted? GetThrowingFallbackUniqItem() => UniqueFallbacks.RandomElementByIntWeight();

    public ThrowingItem? GetThrowingPredefinesSuperItem(string? tileId) => Find(SuperItems, tileId);

    public SaveDataWeighted? GetThrowingFallbackSuperItem() => SuperFallbacks.RandomElementByIntWeight();

    public List<SuperTileReward> CalculateSuperTileRewards(int superTileSize) => SuperRewardRates.ConvertAll(rate =>
        new SuperTileReward(rate.RewardType, rate.AdditionalRewardAmount + superTileSize * rate.SizeMultiplier));

    private static ThrowingItem? Find(List<ThrowingItem> items, string? id) => string.IsNullOrWhiteSpace(id) ? null : items.Find(item => item.Id == id);
}
