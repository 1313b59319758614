using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>
/// The waves that run. They are not saved: the coins of a wave are booked when it starts, in the moment in which its mark is used up,
/// and they reach the wallet's counter when it ends.
/// </summary>
public sealed partial class CoverWaveManager
{
    private const string Placement = "cover_wave";
    private const string AdPlace = "ad_interstitial_coverwave";

    private readonly ReactiveList<CoverWave> _waves = new();
    private readonly EventStream<CoverWave> _onWaveCollected = new();

    /// <summary>Where marked tiles were put. With this list a placement never has to search its areas, which may be large.</summary>
    private readonly List<HexCoord> _marked = [];

    /// <summary>In the order in which they started.</summary>
    public IReadOnlyReactiveList<CoverWave> Waves => _waves;

    /// <summary>Raised when a wave has paid, before it leaves <see cref="Waves"/>.</summary>
    public Observable<CoverWave> OnWaveCollected => _onWaveCollected;

    /// <summary>Starts the waves of all marked tiles that share an area with the tile at a place, its own included.</summary>
    public void ProcessWaves(HexCoord gridPos)
    {
        NoteMark(_gridBehaviour.GetGameHex(gridPos));
        if (_marked.Count == 0)
            return;

        _marked.RemoveAll(place => _gridBehaviour.GetGameHex(place)?.HexCoverData?.CoverWaveData == null);
        List<int> areas = AreasOf(gridPos);
        List<HexCoord> reached = [.. areas.SelectMany(area => _marked.Where(place => AreasOf(place).Contains(area))).Append(gridPos).Distinct()];
        foreach (HexCoord place in reached)
        {
            if (_gridBehaviour.GetGameHex(place) is not { HexCoverData.CoverWaveData: { } mark } hex)
                continue;

            CreateWave(place, (mark.Origin + hex.SextantRotation.Value) % 6);
            hex.RemoveCoverWave();
        }
    }

    /// <summary>Starts a wave at the triangle behind a side of the board.</summary>
    public void CreateWave(HexCoord gridPos, int side)
    {
        TriTile start = gridPos.GetTriGridPos(side);
        if (_gameManager.SilentResourcesCollect)
        {
            if (_gridBehaviour.TryGetTriCell(start, out TriCell cell))
                _monetizationManager.AddSoft(Config.GetReward(Math.Max(1, cell.AreaSize)));
            return;
        }

        Vector3 center = TriGridLayout.One.GetTriangleCenterPosition(start).ConvertToVector3();
        CoverWave wave = Config.WaveTemplate.Create(Object, created => created.Object.Position = center);
        wave.Init(this, _gridBehaviour, gridPos, start, Config.WaveMoveDuration);
        ChangeBookedCoins(wave.RewardTotal);
        _waves.Add(wave);
        wave.StartWave();
    }

    /// <summary>Lets the coins of a wave fly to the wallet, and removes the wave. Does nothing for one that has paid.</summary>
    public void CollectWave(CoverWave wave)
    {
        if (!_waves.Contains(wave))
            return;

        ChangeBookedCoins(-wave.RewardTotal);
        if (wave.RewardTotal > 0)
            _monetizationManager.AddSoftWithMovingPoints(wave.RewardTotal, wave.Object.Position, Placement);
        Finish(wave);
        if (_gameManager.GameState.Value == GameStates.Game && _monetizationManager.CanShowInterstitial(AdPlace))
            TaskUtils.AvoidUnobserved(_monetizationManager.ShowInterstitialAsync(AdPlace));
    }

    private static void ChangeBookedCoins(int delta)
    {
        if (delta != 0)
            GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, delta);
    }

    /// <summary>Pays all waves at once, without flying coins or an advertisement.</summary>
    private void CutWavesShort()
    {
        foreach (CoverWave wave in _waves.ToArray())
        {
            int owned = GameModel.AmountOf(GameResourceTypes.Soft);
            ChangeBookedCoins(-wave.RewardTotal);
            _monetizationManager.AddSoft(wave.RewardTotal);

            // When the whole scene ends, there is nobody left to report to.
            if (IsDestroyed)
                continue;

            if (wave.RewardTotal > 0)
                AnalyticsManager.Instance.TrackSoftIncome(wave.RewardTotal, owned, Placement);
            Finish(wave);
        }
    }

    private void Finish(CoverWave wave)
    {
        _onWaveCollected.Raise(wave);
        AnalyticsManager.Instance.TrackCoverWave(wave.AreaSize, wave.RewardTotal);
        _waves.Remove(wave);
        wave.Object.Destroy();
    }

    /// <summary>A board holds marks that were saved with it, or that were placed while the feature was off.</summary>
    private void FindMarks()
    {
        _marked.Clear();
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
            NoteMark(hex);
    }

    private void NoteMark(GameHex? hex)
    {
        if (hex?.HexCoverData?.CoverWaveData != null && !_marked.Contains(hex.GridPos))
            _marked.Add(hex.GridPos);
    }

    /// <summary>The ids of the areas that a tile belongs to, in the order of its sides.</summary>
    private List<int> AreasOf(HexCoord gridPos)
    {
        List<int> areas = [];
        foreach (TriTile triangle in gridPos.GetTriangles())
        {
            if (_gridBehaviour.TryGetTriCell(triangle, out TriCell cell) && cell.AreaId != 0 && !areas.Contains(cell.AreaId))
                areas.Add(cell.AreaId);
        }

        return areas;
    }
}
