using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Monetization.HudOffers;

namespace Oskavel.Game.Flow.Save;

/// <summary>
/// A saved level with all that belongs to it. Features keep a record of their own in it, or texts in <see cref="Data"/>.
/// </summary>
public sealed class SessionData
{
    public SuperTilesSaveData? SuperTilesData { get; set; }

    /// <summary>Uniquely identifies this play.</summary>
    public string Guid { get; set; } = "";

    public int Id { get; set; }
    public LevelTypes LevelType { get; set; }

    /// <summary>The release that wrote it; <see cref="Migration"/> brings older ones up to date.</summary>
    public string Version { get; set; } = "";

    /// <summary>The player's group in the publisher's experiments.</summary>
    public int Segment { get; set; }

    /// <summary>Older records have it; it means nothing any more.</summary>
    public int Progress { get; set; }

    /// <summary>The number of the biome, where tiles hold its name.</summary>
    public int Biome { get; set; }

    /// <summary>In seconds of play.</summary>
    public int Time { get; set; }

    /// <summary>The stars.</summary>
    public int Score { get; set; }

    public int ScoreToWin { get; set; }
    public DifficultyTypes Difficulty { get; set; }
    public int SoftReward { get; set; }
    public int HardReward { get; set; }
    public bool IsCompleted { get; set; }
    public bool IsRewardReceived { get; set; }
    public bool IsChestReceived { get; set; }
    public int Keys { get; set; }
    public int Turn { get; set; }
    public int Tiles { get; set; }
    public GridData? Grid { get; set; }
    public GeneratorData? GenData { get; set; }

    /// <summary>Where the player looked, in whole units of the world's x and z.</summary>
    public Vector2Int FocusPos { get; set; }

    public int CamRot { get; set; }
    public float Zoom { get; set; }

    /// <summary>How often the player has gone on after a loss.</summary>
    public int ContinuesCount { get; set; }

    /// <summary>When the tiles run out, the player is offered more.</summary>
    public bool CanBeRevived { get; set; }

    [JsonProperty("uniqueTilesManagerSaveData")]
    public UniqueTilesManagerSaveData? UniqueTilesManagerSaveData { get; set; }

    public SuperTileSpawnSaveData? SuperTileSpawnSaveData { get; set; }
    public PoiSaveData? PoiSaveData { get; set; }
    public BonusSaveData? BonusSaveData { get; set; }
    public SkillsSaveData? SkillsData { get; set; }
    public GoalsSaveData? GoalsSaveData { get; set; }
    public HudOfferManagerSaveData? HudOfferManagerSaveData { get; set; }
    public ScoreManagerSaveData? ScoreManagerSaveData { get; set; }
    public Dictionary<string, string>? Data { get; set; }

    /// <summary>
    /// The score bar or a super tile has a reward to pay, or stars lie on the board. The level takes those, too, before it is lost for
    /// lack of tiles.
    /// </summary>
    [JsonIgnore]
    public bool HasRewardsToCollect => ScoreManagerSaveData is { IsRewardOwed: true } || SuperTilesData is { IsRewardOwed: true }
        || Grid?.PickupsData?.Pickups?.Any(static pickup => pickup?.Type is PickUpTypes.Score or PickUpTypes.Upgrade) == true;

    /// <summary>A tile is put away or lies on the board as a pickup. The level takes those before it is lost for lack of tiles.</summary>
    [JsonIgnore]
    public bool HasTileInReserve => SkillsData?.Skills?.Any(static skill => skill is StashSaveData { CoverData: not null }) == true
        || Grid?.PickupsData?.Pickups?.Any(static pickup => pickup?.Type == PickUpTypes.Tile) == true;

    /// <summary>The level is won as soon as it is resumed: it was saved before its last points had landed.</summary>
    [JsonIgnore]
    public bool IsWinOwed => !IsCompleted && LevelType != LevelTypes.Endless && (GoalsSaveData?.Goals is { Count: > 0 } goals
        ? goals.TrueForAll(static goal => goal?.CurrentProgress >= goal?.TargetProgress)
        : Score >= ScoreToWin);

    /// <summary>The tiles on the board, in the hand, and the one that is put away.</summary>
    [JsonIgnore]
    public IEnumerable<CoverData> AllTiles => (Grid?.Cells ?? []).Select(cell => cell?.CoverData)
        .Concat(GenData?.Covers ?? [])
        .Concat((SkillsData?.Skills ?? []).OfType<StashSaveData>().Select(stash => stash.CoverData))
        .OfType<CoverData>();

    /// <summary>Adds texts to <see cref="Data"/>, in place of those that have the same key.</summary>
    public void SetCustomData(IReadOnlyDictionary<string, string> data)
    {
        Data ??= [];
        foreach ((string key, string value) in data)
        {
            if (!string.IsNullOrWhiteSpace(key))
                Data[key] = value;
        }
    }
}
