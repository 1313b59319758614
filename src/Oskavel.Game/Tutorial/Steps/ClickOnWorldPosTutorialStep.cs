using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Leaves one free slot and points at it. Putting the tile down stops the step, and placing it there completes it.</summary>
public sealed class ClickOnWorldPosTutorialStep : TutorialStep
{
    private const float FingerDelay = 1;

    [Peer] private TilesHand _tilesHand = null!;
    private Session? _shownIn;

    /// <summary>The slot, counted from the board's start position.</summary>
    public HexCoord CellGridPos { get; init; } = new(1, 0);

    /// <summary>The player's progress at which it applies.</summary>
    public int Progress { get; init; }

    public int TurnToStartStep { get; init; }

    /// <summary>From the middle of the slot to the fingertip.</summary>
    public Vector3 HandWorldOffset { get; init; }

    /// <summary>Tiles, each as its pieces, that are put at the head of the hand in this order when the step starts.</summary>
    public IReadOnlyList<IReadOnlyList<PredefinedHexData>> PredefinedHexes { get; init; } = [];

    protected override bool StopsWhenDone => true;

    private HexCoord Cell => _gridBehaviour.StartGridPosition + CellGridPos;

    public override bool CanStartStep() =>
        IsPlaying
        && GameModel.Progress == Progress
        && Turn == TurnToStartStep
        && _gameManager.CreateMode.Value == CreateModes.None
        && _gridBehaviour.CurrentGameHex.Value == null;

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());

        // A turn ends, and a tile is taken back, with this change. Moving a tile passes through it within one call.
        StartOn(_gameManager.CreateMode.Where(static mode => mode == CreateModes.None).DelayFrame(1));
        StopOn(_gameManager.CreateMode.Where(static mode => mode != CreateModes.None));
        StopOn(_gameManager.OnTurnChangedAsObservable().Where(turn => turn != TurnToStartStep));
        StopOn(_gridBehaviour.CurrentGameHex.Where(static hex => hex != null));
        On(_gridBehaviour.OnGameHexPlacedAsObservable(), hex =>
        {
            if (Started || (_shownIn == _gameManager.Session.Value && hex.GridPos == Cell))
                CompleteStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _shownIn = _gameManager.Session.Value;
        foreach (IReadOnlyList<PredefinedHexData> pieces in PredefinedHexes.Reverse())
            _tilesHand.AddTileToHead(_tilesHand.Generator.Generator.GeneratePredefineTile(pieces));
        if (PredefinedHexes.Count > 0)
            _tilesHand.TrimTiles();

        Switches.SetViewInput(false);
        Switches.SetCameraFocus(false);
        _gridBehaviour.ClearAllBoundCells();
        _gridBehaviour.CreateBoundHex(Cell, 0, 0);
        _gameManager.SetFocusPosition(Cell.WorldPosition());
        ShowTaps(OverWorld(Cell.WorldPosition() + HandWorldOffset), FingerDelay);
        Say("tutorial_put_down", TextBoxPosition.Up);
    }

    protected override void OnStepStopped()
    {
        _gridBehaviour.UpdateAllBoundCells();
        base.OnStepStopped();
    }
}
