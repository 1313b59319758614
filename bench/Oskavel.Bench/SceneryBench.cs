using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;

namespace Oskavel.Bench;

/// <summary>
/// A whole frame of the game with 300 tiles, drawn to the end: on a bare table, in the world around the board, and with a
/// lesson over that. Those may cost a tenth more, and allocate nothing. It needs a desktop or a virtual screen.
/// </summary>
[MemoryDiagnoser]
public class SceneryBench
{
    private const int Tiles = 300;
    private const float Frame = 1f / 60;

    private DrawnRuntime _drawn = null!;
    private SceneObject[] _scenery = [];
    private SceneObject _table = null!;
    private Lesson _lesson = null!;

    /// <summary>At 0 the land fills most of the picture, at 1 the backdrop does.</summary>
    [Params(0f, 1f)]
    public float Zoom { get; set; }

    [GlobalSetup(Target = nameof(Bare))]
    public void SetUpBare() => SetUp(hasScenery: false, hasLesson: false);

    [GlobalSetup(Target = nameof(Scenery))]
    public void SetUpScenery() => SetUp(hasScenery: true, hasLesson: false);

    [GlobalSetup(Target = nameof(SceneryAndLesson))]
    public void SetUpLesson() => SetUp(hasScenery: true, hasLesson: true);

    [GlobalCleanup]
    public void Close() => _drawn.Dispose();

    [Benchmark(Baseline = true)]
    public void Bare() => DrawFrame();

    [Benchmark]
    public void Scenery() => DrawFrame();

    [Benchmark]
    public void SceneryAndLesson() => DrawFrame();

    private void SetUp(bool hasScenery, bool hasLesson)
    {
        _drawn = new DrawnRuntime();
        OskavelGame.Start(_drawn.Runtime);
        World world = _drawn.Runtime.World;
        _drawn.Runtime.StepUntil(() => world.Find<GameManager>()?.IsGameLoaded.Value == true, Frame);

        TutorialController tutorial = world.Require<TutorialController>();
        foreach (TutorialStep step in tutorial.Steps.ToList())
            tutorial.RemoveStep(step.StepName);
        LayBoard(world);
        world.Require<SaveManager>().SaveBlocked = true; // Saving has its own benchmark.
        tutorial.AddStep(StepTemplate.Of(() => new Lesson()));
        _lesson = tutorial.Steps.OfType<Lesson>().Single();
        _scenery = [world.Require<SessionEnvironment>().Object.Child("Backdrop")!, world.Require<FlyingDecorManager>().Object];
        _table = EnvironmentTemplate.AddTable(world.Scene.Add("Bare"), Color.Black.WithAlpha(0.4f));
        Show(hasScenery, hasLesson);

        // The renderer merges what has stood still for some frames.
        for (int frame = 0; frame < 32; frame++)
            DrawFrame();
    }

    private void LayBoard(World world)
    {
        GameManager manager = world.Require<GameManager>();
        GridBehaviour board = world.Require<GridBehaviour>();
        Level level = world.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 4)!;
        var setup = new SessionSetup { LevelType = LevelTypes.Endless, Biome = level.Biome, GenerationRule = level.Data.GenRule, Tiles = 1000 };
        Task start = manager.StartSession(setup, CancellationToken.None);
        _drawn.Runtime.StepUntil(() => start.IsCompleted, Frame);

        Stepping.RepeatUntil(() => board.GetPlacedTilesCount() >= Tiles, () =>
        {
            HexCoverData tile = world.Require<TilesHand>().GetCurrentTile()!;
            board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation);
            manager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false);
            manager.ApplyGameHexManipulation();
            _drawn.Runtime.Step(0.1f);
        });

        Play(seconds: 120); // The rewards for so many tiles arrive one by one.
        manager.SetFocusPosition(board.GetGridBounds.Center);
        world.Require<CameraController>().SetZoom(Zoom);
    }

    private void Show(bool hasScenery, bool hasLesson)
    {
        foreach (SceneObject part in _scenery)
            part.SetActive(hasScenery);
        _table.SetActive(!hasScenery);
        _lesson.Show(hasLesson);
        Play(seconds: 6);
    }

    private void Play(int seconds)
    {
        for (int frame = 0; frame < seconds * 10; frame++)
            _drawn.Runtime.Step(0.1f);
    }

    private void DrawFrame()
    {
        _drawn.DrawFrame();
        _drawn.Finish();
    }

    /// <summary>All that a lesson can show at once: the blackout with a hole, the text box and the finger.</summary>
    private sealed class Lesson : TutorialStep
    {
        private bool _isWanted;

        public override bool CanStartStep() => _isWanted;

        public void Show(bool isWanted)
        {
            _isWanted = isWanted;
            if (!isWanted)
                TryToStopStep();
            else
                TryToStartStep();
            if (Started != isWanted)
                throw new InvalidOperationException("Something keeps the lesson from starting.");
        }

        protected override void OnStepStarted()
        {
            base.OnStepStarted();
            Func<Vector3> middle = OverWorld(_gridBehaviour.GetGridBounds.Center);
            Highlight(middle, 0.25f);
            ShowTaps(middle);
            Say("tutorial_continue");
        }
    }
}
