/*
 * Supplies name strings to the code that stores values, such as GameDebug for its log switch and
 * GameModel for the player's progress. Fixed names are constants, while names for one window,
 * difficulty or blueprint come from methods that append the argument to a prefix. The nested
 * classes group names in code only: no group name is added to a string, so equal strings in two
 * groups would address the same entry of a store. GameModel also writes names of its own to the
 * preferences, such as "Init" and the names of the resource types, and a new key there must differ
 * from those too.
 */
using Oskavel.Game.Levels;

namespace Oskavel.Game.Core;

/// <summary>
/// The names under which features store values that other features read too. Players have them in their stores, so each stays
/// as it is, misspelt ones included.
/// </summary>
public static class GameKeys
{
    public const string AnalyticsSaveKey = "AnalyticsSaveKey";
    /// <summary>
    /// The string, not the member name, finds the stored entry. Correcting its spelling would make
    /// entries that players already have look absent.
    /// </summary>
    public const string PendingUnlockRewards = "PendingUnlcokRewards";
    /// <summary>
    /// GameModel.Progress reads this as a whole number with default 0, and that read also stores
    /// the 0 when nothing was there.
    /// </summary>
    public const string Progress = "Progress";
    public const string LowFps = "LowFps";
    public const string Soft = "Soft";
    public const string LevelDecorKey = "LevelDecor";
    public const string SavesListKey = "SavesList";
    public const string EndlessCounterKey = "EndlessCounter";
    public const string EndlessUnlockedShowCount = "EndlessUnlockedShowCount";
    /// <summary>
    /// The stored name ends in "Index", which the member name lacks, so search a store for the
    /// string.
    /// </summary>
    public const string SoundConfiguration = "SoundConfigurationIndex";
    public const string VibrationDisabledKey = "VibrationDisabled";
    public const string MusicDisabledKey = "MusicDisabled";
    public const string SoundDisabledKey = "SoundDisabled";
    public const string CoverOfferKey = "CoverOfferKey";
    public const string GlobalLevel = "GlobalLevel";
    public const string GPUInstancingEnable = "GPUInstancingEnabled";
    public const string Biome = "Biome";
    public const string CameraTrackingEnabled = "CameraTrackingEnabled";
    public const string ControlsButtonsEnabled = "ControlsButtonsEnabled";
    public const string OutlineEnabled = "OutlineEnabled";
    public const string EraserEnabled = "EraserEnabled";
    public const string TileRotationEnabled = "TileRotationEnabled";
    public const string ShuffleAllEnabled = "ShuffleAllEnabled";
    public const string DragPanelEnabled = "DragPanelEnabled";
    public const string TileConfirmationEnabled = "TileConfirmationEnabled";
    /// <summary>
    /// An entry apart from those of BestScoreKey, which put an underscore and a difficulty after
    /// the same word.
    /// </summary>
    public const string BestScore = "BestScore";
    public const string LevelProgressCompensationGiven = "LevelProgressCompensationGiven";
    public const string ChestProgressCompensationGiven = "ChestProgressCompensationGiven";
    public const string UntrimmedUnlockKeysMigrated = "UntrimmedUnlockKeysMigrated";

    /// <summary>
    /// The text form of the window becomes part of the stored name, so a window whose text changes
    /// loses touch with its earlier entry.
    /// </summary>
    public static string MenuWindowNewContentKey(MainMenuStates window) => $"MenuWindowHasNewContent_{window}";

    /// <summary>
    /// Gives each difficulty text its own entry. Renaming a difficulty would start its score afresh
    /// under a new name.
    /// </summary>
    public static string BestScoreKey(DifficultyTypes difficulty) => $"BestScore_{difficulty}";

    /// <summary>
    /// Shares the suffix with BestScoreKey but not the prefix, so score and count of one difficulty
    /// stay separate.
    /// </summary>
    public static string GamesCountKey(DifficultyTypes difficulty) => $"GamesCount_{difficulty}";

    public static class TileGenerator
    {
        public const string SpecialTilesSpawned = "SpecialTilesSpawned";
    }

    public static class Analytics
    {
        /// <summary>
        /// GameModel.IncrLaunchesCount raises this by 1 from a start of 0, and only if the loaded
        /// scene is the game scene.
        /// </summary>
        public const string LaunchCount = "LaunchCount";
    }

    public static class Camera
    {
        public static class Game
        {
            /// <summary>
            /// The string is bare, without "Camera" or "Game", so it must stay unique among the
            /// names in the same store.
            /// </summary>
            public const string ZoomSpeed = "ZoomSpeed";
            public const string SwipeSpeedMult = "SwipeSpeedMult";
            public const string ZoomsCount = "ZoomsCount";

            /// <summary>Kept with a level.</summary>
            public const string PlayersHeight = "PlayersHeight";
        }
    }

    public static class Chameleon
    {
        public const string GenCharge = "ChameleonGenCharge";
        public const string GenRandom = "ChameleonGenRandom";
        /// <summary>
        /// Unlike the two names above, this one has no "Chameleon" prefix. Another feature that
        /// picked "SpawnedCount" for the same store would overwrite this value.
        /// </summary>
        public const string SpawnedCount = "SpawnedCount";
        public const string PlacedInSessionCount = "PlacedInSessionCount";
        public const string ChameleonTileConditionReached = "ChameleonTileConditionReached";
    }

    public static class CoverWave
    {
        public const string GenCharge = "CoverWaveGenCharge";
        public const string GenRandom = "CoverWaveGenRandom";
    }

    public static class Debug
    {
        /// <summary>
        /// GameDebug stores 1 for on and 0 for off, and its Init takes anything above 0 as on. An
        /// absent entry is therefore off.
        /// </summary>
        public const string LogsEnabled = "GameLogsEnabled";
    }

    public static class GoldenCoupon
    {
        public const string CurrentCoupon = "CurrentCoupon";
        /// <summary>
        /// The three times carry the prefix "CurrentCoupon" in the string only, which keeps such
        /// general names apart from those of other features.
        /// </summary>
        public const string ActivationTime = "CurrentCouponActivationTime";
        public const string ActivationStopTime = "CurrentCouponActivationStopTime";
        public const string RestoreStopTime = "CurrentCouponRestoreStopTime";
    }

    public static class MatchingReward
    {
        /// <summary>
        /// The string begins with "MatchingTile", not with the name of the class.
        /// </summary>
        public const string NextSpawnTurn = "MatchingTileNextSpawnTurn";
        public const string MatchingTileCounter = "MatchingTileCounter";
    }

    public static class ComboMatching
    {
        public const string CurLevel = "ComboMatchingCurLevel";
        public const string CurProgression = "ComboMatchingCurProgression";
    }

    public static class Monetization
    {
        public const string SoftBagUsageCount = "SoftBagUsageCount";
        public const string SoftBagCharge = "SoftBagCharge";
        public const string RateUsShowed = "RateUsShowed";
        public const string AdsMode = "AdsMode";
        public const string InterstitialShowedCount = "InterstitialShowedCount";
    }

    public static class ProductionSimple
    {
        public const string GenCharge = "ProductionSimpleGenCharge";
        public const string GenRandom = "ProductionSimpleGenRandom";
        public const string LastSpawnedTurn = "ProductionSimpleLastSpawnedTurn";
    }

    public static class ProductionTiles
    {
        /// <summary>
        /// The prefix keeps this entry apart from the outer GlobalLevel. Inside this class the
        /// short name means this constant and hides the outer one.
        /// </summary>
        public const string GlobalLevel = "ProductionTilesGlobalLevel";
        public const string Mode = "ProductionTilesMode";
        public const string GenCharge = "ProductionTilesGenCharge";
        public const string GenRandom = "ProductionTilesGenRandom";
    }

    public static class Shop
    {
        public const string IsNoAdsAfterFirstInterstitialShown = "IsNoAdsAfterFirstInterstitialShown";
        public const string BoughtTotalCount = "BoughtTotalCount";
        public const string LastPurchaseTimestamp = "LastPurchaseTimestamp";
    }

    public static class SuperTiles
    {
        public const string SuperTilesSpawnCount = "SuperTilesSpawnCount";
        /// <summary>
        /// Differs from the Chameleon condition key by its prefix alone, so the prefix has to stay.
        /// </summary>
        public const string SuperTilesConditionReached = "SuperTilesConditionReached";

        /// <summary>Whether the player was once able to choose the blueprint.</summary>
        public static string OfferedKey(string id) => $"SuperTileOffered_{id}";
    }

    public static class Unique
    {
        public const string UniqueTilesNewContentAvailable = "UniqueTilesNewContentAvailable";
        public const string UniqueMode = "UniqueMode";
        public const string SessionUnlockedTilesCounter = "SessionUnlockedTilesCounter";
        public const string UnlockedTilesCounter = "UnlockedTilesCounter";
        public const string DeclinedUniqueOffersForReward = "DeclinedUniqueOffersForReward";
        public const string DeclinedUniqueOffersForHard = "DeclinedUniqueOffersForHard";
        public const string BoughtUniqueOffersForReward = "BoughtUniqueOffersForReward";
        public const string BoughtUniqueOffersForHard = "BoughtUniqueOffersForHard";
    }

    public static class BoosterManager
    {
        public const string RotationDisableBoosterFillTurnSucceeded = "RotationDisableBoosterFillTurnSucceeded";
        public const string WasLastFreezeAttemptWithReducedChance = "WasLastFreezeAttemptWithReducedChance";
    }

    public static class MigrationManager
    {
        /// <summary>
        /// Renaming this constant is harmless to stored data as long as the string is unchanged.
        /// </summary>
        public const string BoostersForGlobalMigration = "BoostersForGlobalMigration";
        public const string CompensationSave = "CompensationSave";
    }
}
