using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Save;

/// <summary>What the menus tell of a saved level without reading all of it.</summary>
public sealed class SessionInfo
{
    public int LevelId { get; set; }
    public LevelTypes LevelType { get; set; }

    /// <summary>UTC, in seconds since 1970.</summary>
    public int SaveTime { get; set; }

    /// <summary>The saved session.</summary>
    public string GUID { get; set; } = "";

    /// <summary>The stars.</summary>
    public int Score { get; set; }

    public int TilesPlaced { get; set; }
    public int TilesLeft { get; set; }

    /// <inheritdoc cref="SessionData.HasRewardsToCollect"/>
    [JsonProperty("IsScoreRewardOwed")]
    public bool HasRewardsToCollect { get; set; }

    /// <inheritdoc cref="SessionData.HasTileInReserve"/>
    public bool HasTileInReserve { get; set; }

    /// <inheritdoc cref="SessionData.IsWinOwed"/>
    public bool IsWinOwed { get; set; }

    /// <inheritdoc cref="SessionData.CanBeRevived"/>
    public bool CanBeRevived { get; set; }

    public bool IsCompleted { get; set; }
    public bool IsRewardCollected { get; set; }
    public List<CoverTypes>? CoverTypes { get; set; }

    /// <summary>Older saves don't say.</summary>
    public BiomeTypes Biome { get; set; } = BiomeTypes.Standard;

    /// <summary>The level has tiles left, or gets some, its win or the offer of more tiles once it is resumed.</summary>
    public bool CanBePlayedOn() => TilesLeft > 0 || HasTileInReserve || HasRewardsToCollect || IsWinOwed || CanBeRevived;

    /// <summary>Zero if the clock was set back to before the save.</summary>
    public TimeSpan TimeFromSaveElapsed()
    {
        TimeSpan elapsed = Runtime.Current.Clock.UtcNow - TimeExt.UnixSecondsToDateTime(SaveTime);
        return elapsed > TimeSpan.Zero ? elapsed : TimeSpan.Zero;
    }

    public override string ToString() => $"{LevelType}_{LevelId} {GUID}";
}
