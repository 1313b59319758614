using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.ClosedAreas;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;

namespace Oskavel.Bench;

/// <summary>
/// A whole turn without its frames, with productions, roads, quests, closed areas, waves, chameleons and the matching rewards all on,
/// and as the lower bound with all of them off. A board of 1,000 tiles may cost at most twice what one of 100 costs.
/// </summary>
[MinColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 60, iterationCount: 40, invocationCount: 1)]
public class WorkingTiles
{
    private const float Frame = 0.1f;
    private const int Placements = 20;
    private const int Buildings = 4;

    private static readonly string[] Switches =
    [
        "game_feature_prod_simple_enabled", "game_feature_prodbuildings_enabled", "game_feature_coverwave_enabled",
        "game_feature_chameleon_enable", "game_feature_chameleon_spawn_from_generator", "game_feature_matching_reward_enabled",
        "game_feature_matching_tile_enable", "game_feature_combomatching_enabled",
    ];

    private readonly List<HexCoord> _places = [HexCoord.Zero, .. HexCoord.AreaRing(HexCoord.Zero, 20)];
    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private GridBehaviour _board = null!;
    private TilesHand _hand = null!;
    private List<CoverTypes> _covers = [];

    [Params(100, 1000)]
    public int Tiles { get; set; }

    [Params(false, true)]
    public bool WithFeatures { get; set; }

    /// <summary>True makes nearly all the land one area, which has the buildings and which every new tile joins. False makes patches.</summary>
    [Params(false, true)]
    public bool IsOneArea { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        string switches = string.Concat(Switches.Select(key => $"\"{key}\": {(WithFeatures ? 1 : 0)}, "));
        _runtime.PlayerData.Write("remote-config.json", $$"""
            { "game_settings": { {{switches}} "game_feature_tutorial_enabled": 0, "game_feature_goals_enabled": 0, "game_save_auto_inerval": 9999 } }
            """);
        OskavelGame.Start(_runtime);
        World world = _runtime.World;
        _runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game, Frame);
        (_manager, _board, _hand) = (world.Require<GameManager>(), world.Require<GridBehaviour>(), world.Require<TilesHand>());
        world.Require<AreasManager>().SetEnable(WithFeatures, devLockState: false);

        Level level = world.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 29)!;
        var setup = new SessionSetup
        {
            Id = 29,
            Biome = BiomeTypes.Standard,
            GenerationRule = level.Data.GenRule,
            Tiles = 100_000,
            ScoreToWin = int.MaxValue,
        };
        Task start = _manager.StartSession(setup, CancellationToken.None);
        _runtime.StepUntil(() => start.IsCompleted, Frame);

        _covers = [.. level.Data.GenRule.GetCoversList()];
        _manager.SilentResourcesCollect = true;
        for (int i = 0; i < Tiles; i++)
        {
            bool isBuilding = WithFeatures && i % 10 == 9 && i < 10 * Buildings;
            Place(i, isBuilding ? world.Require<QuestManager>().GenerateForcedByCoverType(CoverAt(i)) : null);
        }

        _manager.SilentResourcesCollect = false;
        Step(60);
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark(OperationsPerInvoke = Placements)]
    public void Place()
    {
        for (int i = 0; i < Placements; i++)
            Place(Tiles + i);
    }

    [IterationCleanup]
    public void TakeAway()
    {
        Step(30);
        for (int i = Placements - 1; i >= 0; i--)
        {
            _board.SelectGameHex(_places[Tiles + i]);
            _board.RemoveCurrentHex(isRemoving: true);
        }

        Step(10);
    }

    private CoverTypes CoverAt(int index)
    {
        // The generator needs each of the level's covers on the board.
        if (index < _covers.Count)
            return _covers[index];

        HexCoord place = _places[index];
        return IsOneArea ? _covers[0] : _covers[((place.Q + 30) / 3 + 2 * ((place.R + 30) / 3)) % _covers.Count];
    }

    /// <summary>The tile takes the place of the hand's current one, so that the generator has to make a new one in each turn.</summary>
    private void Place(int index, HexCoverData? tile = null)
    {
        tile ??= PlacingTiles.Tile(CoverAt(index));
        if (_hand.GetCurrentTile() is { } current)
            _hand.RemoveCoverData(current.UniqId);
        _hand.AddTileToHead(tile);
        if (!_manager.CreateHex(_places[index].WorldPosition(), tile, sextantRotation: 0, isMoving: false))
            throw new InvalidOperationException($"There is no free slot at {_places[index]}.");
        _manager.ApplyGameHexManipulation();
    }

    private void Step(int frames)
    {
        for (int i = 0; i < frames; i++)
            _runtime.Step(Frame);
    }
}
