using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Flow;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Board.Grid;

/// <summary>What authors set for the board. Lengths are in world units, times in seconds.</summary>
public sealed class GridBehaviourConfig
{
    [JsonProperty("UpgradeMode")]
    private readonly UpgradeModes _upgradeMode = UpgradeModes.None;

    [JsonProperty("CoverHighlightMode")]
    private readonly CoverHighlightMode _coverHighlightMode = CoverHighlightMode.Production;

    [JsonProperty("ShakeEnable")]
    private readonly bool _shakeEnable = true;

    public CoverUpgradeTypes CoverUpgradeType { get; set; } = CoverUpgradeTypes.NeighboursCount;

    /// <summary>The covers whose pieces take a level from like neighbours.</summary>
    public IReadOnlyList<CoverTypes> UpgradableCovers { get; set; } = [];

    /// <summary>The level by the number of like neighbours.</summary>
    [JsonConverter(typeof(AnimationCurveConverter))]
    public Curve CoverLevelByNeighborsCount { get; set; } = new();

    /// <summary>The tiles of the board, in both skins.</summary>
    [JsonIgnore]
    public ITemplate<GameHex> PrefabClassic { get; set; } = HexTemplates.Classic;

    [JsonIgnore]
    public ITemplate<GameHex> PrefabContemporary { get; set; } = HexTemplates.Contemporary;

    /// <summary>The tiles that are shown beside the board, in both skins.</summary>
    [JsonIgnore]
    public ITemplate<SampleHex> SampleHexClassic { get; set; } = HexTemplates.SampleClassic;

    [JsonIgnore]
    public ITemplate<SampleHex> SampleHexContemporary { get; set; } = HexTemplates.SampleContemporary;

    public ITemplate<SampleHex> GetSampleHex(UISetTypes skin) => skin switch
    {
        UISetTypes.Classic => SampleHexClassic,
        UISetTypes.Contemporary => SampleHexContemporary,
        _ => throw new ArgumentOutOfRangeException(nameof(skin), skin, "There is no tile for this skin."),
    };

    /// <summary>The free slot where the biome has none of its own.</summary>
    [JsonIgnore]
    public ITemplate<BoundHex> BoundHex { get; set; } = SlotTemplate.Slot;

    /// <summary>The first entry of a kind holds.</summary>
    [JsonIgnore]
    public IReadOnlyList<PoiTypeConfig> PoiPrefabs { get; set; } =
    [
        new(PoiTypes.Cover, PoiTemplates.Cover), new(PoiTypes.Tile, PoiTemplates.Tile), new(PoiTypes.ScoreMult, PoiTemplates.ScoreMult),
    ];

    /// <summary>The first entry of a kind holds.</summary>
    [JsonIgnore]
    public IReadOnlyList<PickUpTypeConfig> PickupPrefabs { get; set; } =
    [
        new(PickUpTypes.Score, PickUpTemplates.Score), new(PickUpTypes.Tile, PickUpTemplates.Tile),
        new(PickUpTypes.Upgrade, PickUpTemplates.Upgrade),
    ];

    /// <summary>How long a hex that is taken back shrinks.</summary>
    public float HexCellHideDuration { get; set; } = 0.5f;

    /// <summary>How far from its point a pickup may land.</summary>
    public float PickupSpawnRadius { get; set; } = 0.5f;

    /// <summary>How close to the centre of a free slot a tap must be to put a tile there.</summary>
    public float BuildClickRadius { get; set; } = 0.4f;

    /// <summary>How long each hex takes to leave at the end of a level.</summary>
    public float DeconstructionDuration { get; set; } = 0.1f;

    /// <summary>After how long each hex begins to leave.</summary>
    public FloatRange TweenDeconstrDelay { get; set; } = (0, 1);

    /// <summary>How far each hex travels when it leaves.</summary>
    public float DeconstrOffset { get; set; } = 100;

    /// <summary>The placed neighbours that a free slot needs before it gathers charge.</summary>
    public int ScoreMultMinNeighbors { get; set; } = 3;

    /// <summary>The hexes of a saved board that come back in one frame.</summary>
    public int LoadingTilesSize { get; set; } = 5;

    /// <summary>The height from which a prepared tile drops.</summary>
    public float PredefineTileSpawnYpos { get; set; } = 20;

    public Ease PredefineTileEase { get; set; } = Ease.InCubic;

    /// <summary>When a prepared tile lands.</summary>
    [JsonIgnore]
    public ITemplate<PoolableFx>? PredefineTilePoofParticle { get; set; } = TileEffects.Poof;

    /// <summary>When a prepared tile lands.</summary>
    public SoundPlacements PredefineTileSoundPlacement { get; set; } = SoundPlacements.NONE;

    /// <summary>When a tile is put down to be turned.</summary>
    public SoundPlacements PreSetTileSoundPlacement { get; set; } = SoundPlacements.NONE;

    /// <summary>When a frozen tile is placed.</summary>
    public SoundPlacements RotationDisableTilePlaced { get; set; } = SoundPlacements.TILE_ROTATION_DISABLED_PLACED;

    [JsonIgnore]
    public CoverHighlightMode GetCoverHighlightMode => (CoverHighlightMode?)QuendleExt.Remote?.visual_cover_highlight_mode ?? _coverHighlightMode;

    /// <summary>Whether neighbours that match a placed tile shake.</summary>
    [JsonIgnore]
    public bool ShakeEnable => QuendleExt.Remote?.game_tiles_shake_enable.IsOn() ?? _shakeEnable;

    /// <summary>When pieces take their level from neighbours.</summary>
    public UpgradeModes GetUpgradeMode() => (UpgradeModes?)QuendleExt.Remote?.game_upgrade_mode ?? _upgradeMode;

    public ITemplate<PoiHexBase>? GetPoiPrefab(PoiTypes poiType) =>
        PoiPrefabs.FirstOrDefault(config => config.PoiType == poiType)?.Prefab;

    public ITemplate<PickUp>? GetPickupPrefab(PickUpTypes pickUpType) =>
        PickupPrefabs.FirstOrDefault(config => config.Type == pickUpType)?.Prefab;

    public int GetCoverLevelByNeighborsCount(int neighborsCount) => (int)MathF.Round(CoverLevelByNeighborsCount.At(neighborsCount));
}
