using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// What authors set for the flow of the game. Some values follow the remote settings while these are in use, and can change
/// from read to read. Times are in seconds.
/// </summary>
public sealed class GameManagerConfig : ManagerConfigBase
{
    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    // What the player's settings begin with

    public bool TileRotationEnabled { get => Remote?.game_tilerotation_enabled.IsOn() ?? field; set; } = true;

    /// <summary>A tile waits for a confirmation after it was put down.</summary>
    public bool PlaceConfirmationEnabled { get; set; } = true;

    public bool DragPanelEnabled { get; set; } = true;

    /// <summary>The buttons that zoom and turn the camera.</summary>
    public bool UIControlsEnabledByDefault { get; set; } = true;

    public bool ShuffleAllEnabled { get => Remote?.game_shuffleall_enabled.IsOn() ?? field; set; }

    public bool EraserEnabled { get => Remote?.game_eraser_enabled.IsOn() ?? field; set; }

    public bool GPUInstancingEnabled { get => Remote?.game_gpu_instancing_enabled.IsOn() ?? field; set; } = true;

    /// <summary>The camera follows the tiles that are placed.</summary>
    public bool EnableCameraTracking { get; set; } = true;

    /// <summary>How fast a drag moves the view; 1 follows the finger.</summary>
    public float SwipeSpeedMult { get => Remote?.game_camera_swipe_speed_mult ?? field; set; } = 1;

    // Frames a second

    public int LowFps { get; set; } = 30;
    public int HighFps { get; set; } = 60;

    // The course of a level

    /// <summary>
    /// From this main level on, counted from 1, the player stays on a level that is won and plays on; 0 is never.
    /// </summary>
    public int StayOnLevelModeEnabledFromLevel { get => Remote?.game_stay_on_level_mode_enabled_from_level ?? field; set; } = 4;

    /// <summary>Every so many turns, the button to the next level says what it is for.</summary>
    public int NextLevelTooltipPeriod { get => Remote?.game_next_level_tooltip_period ?? field; set; } = 10;

    public float LevelStartDuration { get; set; } = 1;
    public float LevelEndDuration { get; set; } = 3;

    /// <summary>How long the old board takes to leave before a new level.</summary>
    public float LevelDeconstructDuration { get; set; } = 2;

    /// <summary>How far the view can be moved beyond the board, in world units.</summary>
    public float FocusMaxDistance { get; set; } = 4;

    // What placing pays

    /// <summary>Pieces take a higher level from like neighbours.</summary>
    public bool AutoUpgradeHexEnabled { get => Remote?.game_tiles_autoupgrade_enabled.IsOn() ?? field; set; }

    public bool MatchingTileRewardEnabled { get; set; }
    public int ConnectionResultReward { get; set; } = 1;
    public IReadOnlyList<RewardMultConfigEntry> RewardMultSettings { get; set; } = [];

    /// <summary>A cover that is missing here pays nothing.</summary>
    public IReadOnlyList<HexConnectionRewardSettings> ConnectionRewardSettings { get; set; } = [];

    public IReadOnlyList<CoverTypes> CoverTypesMatchingAllTypes { get; set; } = [];
    public IReadOnlyList<ConnectionsTileRewardConfig> ConnectionsTileRewards { get; set; } = [];

    // When the tiles run out

    /// <summary>The tiles that are offered at each loss in turn; the last number repeats.</summary>
    public IReadOnlyList<int> TilesForAd { get; set; } = [];

    /// <summary>What they cost in hard currency; the last number repeats.</summary>
    public IReadOnlyList<int> BuyCosts { get; set; } = [];

    /// <summary>The keys for an advertisement, where a region needs them.</summary>
    public int KeysForAd { get; set; } = 10;

    /// <summary>How often a level can be revived; -1 is unlimited.</summary>
    public int LevelsAdsReviveCount { get => Remote?.game_level_revive_count ?? field; set; } = 1;

    /// <summary>From which loss on tiles can also be bought; 0 is never.</summary>
    public int BuyButtonActiveFromContinuation { get => Remote?.game_buy_tiles_buy_button_active_from_continuation ?? field; set; } = 2;

    /// <summary>How often tiles are offered for an advertisement; below 0 is always.</summary>
    public int TilesForAdsTimes { get => Remote?.game_buy_tiles_buy_for_ads_times ?? field; set; } = 2;

    public string LevelEndAddTilesPopupPlacement { get; set; } = "LevelEndAddTilesPopup";

    // What is seen, felt and heard

    [JsonIgnore]
    public ITemplate<PoolableFx>? CellUpgradeFx { get; set; } = TileEffects.Upgrade;

    [JsonIgnore]
    public ITemplate<PoolableFx>? CellDegradeFxPoolable { get; set; } = TileEffects.Degrade;

    public GameHapticTypes HexPlacedHaptic { get; set; } = GameHapticTypes.LightImpact;
    public GameHapticTypes HexConfirmHaptic { get; set; } = GameHapticTypes.Success;
    public SoundPlacements SoftAddPlacement { get; set; } = SoundPlacements.SOFT_ADDED;
    public SoundPlacements LevelStarted { get; set; } = SoundPlacements.LEVEL_STARTED;
    public SoundPlacements TileRotationPlacement { get; set; } = SoundPlacements.TILE_ROTATION;

    /// <param name="continuationsCount">How often the level has been revived before.</param>
    public int GetLevelEndTilesCount(int continuationsCount)
    {
        IReadOnlyList<int> counts = RemoteRecords.ReadFilled<int>(Settings.ads_rewarded_levelendtiles_count) ?? TilesForAd;
        return counts[Math.Min(continuationsCount, counts.Count - 1)];
    }

    /// <summary>The first price belongs to the first offer at which tiles can be bought.</summary>
    /// <param name="continuationsCount">How often the level has been revived before.</param>
    public int GetLevelEndBuyCost(int continuationsCount)
    {
        IReadOnlyList<int> costs = RemoteRecords.ReadFilled<int>(Settings.game_buy_tiles_buy_costs) ?? BuyCosts;
        int offer = continuationsCount - Math.Max(0, BuyButtonActiveFromContinuation - 1);
        return costs[Math.Clamp(offer, 0, costs.Count - 1)];
    }

    /// <summary>Whether the game begins with the low frame rate.</summary>
    public bool GetFPSSettings() => QuendleExt.IsQuendleEnabled && Settings.game_is_low_fps > 0;

    /// <summary>The tiles for so many sides that match at once.</summary>
    public int GetTileRewardByConnections(int connectionsCount) =>
        ConnectionsTileRewards.FirstOrDefault(reward => reward.ConnectionsCount == connectionsCount).RewardCount;

    public int GetRewardMultForRarity(CoverRarityTypes rarity) =>
        RewardMultSettings.FirstOrDefault(entry => entry.Rarity == rarity, new RewardMultConfigEntry(rarity, 1)).Mult;

    /// <summary>What a side of this cover pays; null when nothing is set for it.</summary>
    public SessionResourceTypes? GetResourceTypeForCoverMatching(CoverTypes coverType)
    {
        foreach (HexConnectionRewardSettings settings in ConnectionRewardSettings)
        {
            if (settings.CoverType == coverType)
                return settings.ResourceType;
        }

        return null;
    }

    /// <summary>Whether the cover goes with every neighbour.</summary>
    public bool IsCoverMatchWithAllTypes(CoverTypes neighbourCoverType) => CoverTypesMatchingAllTypes.Contains(neighbourCoverType);
}
