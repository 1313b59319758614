using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>One running wave. It crosses its area as that was at the start, counts up to its reward, and asks the manager to pay.</summary>
public sealed class CoverWave : Component
{
    /// <summary>The seconds for which the final count stands before it is paid.</summary>
    private const float CollectDelay = 1;

    public static readonly ITemplate<CoverWave> Template =
        new Template<CoverWave>("Cover wave", root => root.Add(new CoverWave { TriTileFx = root.Add(new CoverWaveFx()) }));

    private readonly ReactiveValue<int> _rewardCounter = new(1);
    private readonly ReactiveValue<float> _rewardPercent = new();
    private CoverWaveManager _manager = null!;
    [Peer] private VibrationsManager _vibrationsManager = null!;
    private List<TriTile> _chain = [];
    private float _duration;

    public required CoverWaveFx TriTileFx { get; init; }

    public GameHapticTypes WaveHaptic { get; init; } = GameHapticTypes.SoftImpact;

    public GameHapticTypes FinalHaptic { get; init; } = GameHapticTypes.Success;

    public SoundPlacements StartWaveSound { get; init; } = SoundPlacements.COVER_WAVE_START;

    public SoundPlacements CollectSound { get; init; } = SoundPlacements.SOFT_ADDED;

    /// <summary>The least seconds between two vibrations.</summary>
    public float HapticMinPeriod { get; init; } = 0.2f;

    /// <summary>The tile that carried the mark.</summary>
    public HexCoord GridPos { get; private set; }

    /// <summary>The triangles of its area, in the order in which it reaches them.</summary>
    public IReadOnlyList<TriTile> Chain => _chain;

    public int AreaSize { get; private set; }

    public int RewardTotal { get; private set; }

    /// <summary>Counts up to <see cref="RewardTotal"/>.</summary>
    public ReadOnlyReactiveValue<int> RewardCounter => _rewardCounter;

    /// <summary>The progress of the count, from 0 to 1.</summary>
    public ReadOnlyReactiveValue<float> RewardPercent => _rewardPercent;

    /// <summary>Where no tile lies, the wave pays nothing and shows only its first triangle.</summary>
    public void Init(CoverWaveManager manager, GridBehaviour board, HexCoord gridPos, TriTile startTriTile, float duration)
    {
        (_manager, GridPos, _duration) = (manager, gridPos, duration);
        _chain = [startTriTile];
        if (!board.TryGetTriCell(startTriTile, out TriCell start))
            return;

        // A piece of one side that meets nothing like it has no area on the board; it counts as one triangle.
        if (start.Area is { } area)
            ExtendChain(board, area.TriTiles);
        AreaSize = Math.Max(1, start.AreaSize);
        RewardTotal = manager.Config.GetReward(AreaSize);
    }

    public void StartWave()
    {
        SoundManager.Instance.PlaySound(StartWaveSound);
        TriTileFx.Play(_chain, _duration, RewardTotal);
        SoundManager.Instance.PlaySound(CollectSound);
        StartRoutine(Count());
        if (RewardTotal >= 1)
            StartRoutine(Vibrate());
    }

    protected override void OnDestroy()
    {
        _rewardCounter.Dispose();
        _rewardPercent.Dispose();
    }

    /// <summary>Breadth first: from each triangle to its neighbours, and then to the rest of its piece.</summary>
    private void ExtendChain(GridBehaviour board, HashSet<TriTile> area)
    {
        HashSet<TriTile> ahead = [.. area];
        ahead.Remove(_chain[0]);
        _chain.Capacity = area.Count;
        for (int next = 0; next < _chain.Count; next++)
        {
            foreach (TriTile neighbour in _chain[next].GetNeighbours())
                Reach(neighbour);
            board.TryGetTriCell(_chain[next], out TriCell cell);
            for (int i = 0; i < cell.Connections.Count; i++)
                Reach(cell.Connections[i]);
        }

        void Reach(TriTile triangle)
        {
            if (ahead.Remove(triangle))
                _chain.Add(triangle);
        }
    }

    private IEnumerator<Pause> Count()
    {
        for (float time = 0; time < _duration; time += Runtime.Current.Clock.DeltaTime)
        {
            ShowProgress(time / _duration);
            yield return Pause.Frame;
        }

        ShowProgress(1);
        yield return Pause.Seconds(CollectDelay);
        _manager.CollectWave(this);
    }

    private void ShowProgress(float progress)
    {
        _rewardPercent.Value = progress;
        _rewardCounter.Value = (int)MathF.Round(progress * RewardTotal);
    }

    private IEnumerator<Pause> Vibrate()
    {
        float period = MathF.Max(_duration / RewardTotal, HapticMinPeriod);
        for (float time = 0; time < _duration; time += period)
        {
            _vibrationsManager.TriggerHapticType(WaveHaptic);
            yield return Pause.Seconds(period);
        }

        _vibrationsManager.TriggerHapticType(FinalHaptic);
    }
}
