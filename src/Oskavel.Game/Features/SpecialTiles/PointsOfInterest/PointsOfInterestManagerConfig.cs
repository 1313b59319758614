using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>When and where points of interest come, and what they pay. Ranges include both ends.</summary>
public sealed class PointsOfInterestManagerConfig : ToggleManagerConfigBase
{
    /// <summary>The placements between two of them.</summary>
    public Vec2Int SpawnTurnsRange { get; set; } = new(4, 6);

    /// <summary>The tiles that a board needs before the first one comes.</summary>
    public int EndlessMinSpawnTurn { get; set; } = 7;

    /// <summary>A slot needs more charge than this to get one.</summary>
    public int ScoreMultMinChargeToSpawn { get; set; } = 700;

    /// <summary>When a tile lacks the cover that was asked for.</summary>
    public SoundPlacements LosePoiSoundPlacement { get; set; } = SoundPlacements.NONE;

    public TilePoiConfig TilePoi { get; set; } = new();
    public List<PoiEndlessConfigItem> EndlessConfigs { get; set; } = [];
    public List<PoiPredefinedConfigItem> PredefinedPois { get; set; } = [];
    public List<PoiConfigItem> LevelsConfigs { get; set; } = [];

    public PoiEndlessConfigItem? GetConfigForEndless(int count) => EndlessConfigs.Find(item => item.BorderSize.IsInRange(count));

    public PoiPredefinedConfigItem? GetPredefinedPoiConfigItem(int progress) => PredefinedPois.Find(item => item.Progress == progress);

    public PoiConfigItem? GetConfigForProgress(int progress) => LevelsConfigs.Find(item => item.ProgressRange.IsInRange(progress));

    /// <summary>The fewer tiles the player has left, the more a new point pays.</summary>
    public int GetTilePoiAmount(int tilesLeft)
    {
        (Vec2Int amounts, Vec2Int left) = (TilePoi.AmountRange, TilePoi.TilesLeftRange);
        float need = left.X == left.Y ? 0 : Math.Clamp((float)(tilesLeft - left.X) / (left.Y - left.X), 0, 1);
        return (int)MathF.Ceiling(amounts.X + (amounts.Y - amounts.X) * need);
    }

    /// <summary>Each end of <see cref="TilesLeftRange"/> pays the same end of <see cref="AmountRange"/>.</summary>
    public sealed class TilePoiConfig
    {
        public Vec2Int AmountRange { get; set; } = new(1, 5);
        public Vec2Int TilesLeftRange { get; set; } = new(20, 2);
    }
}
