/*
 * Teaches turning on a tile that has just been put down and would score more at another angle.
 * Registering a hex sets _isJustPutDown, and a change of create mode then leads to the check in
 * CanStartStep. A started run counts itself, outlines the tile and plays an endless drag, in which
 * the coroutine moves _way and FingerPlace turns that into a position. Leaving the Creating mode
 * or an update of the hex grid stops the run, and OnStepStopped removes the outline. Once the
 * allowed runs are used up, the next confirmed placement completes the step.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>
/// Shows the drag that turns a tile, when one is put down that would earn more if it were turned. The confirm bar is hidden until the
/// player has turned or moved it. The step comes a few times in one run of the game, and is completed by the placement after the last.
/// </summary>
public sealed class RotateHexTutorialStep : TutorialStep
{
    private const float DragDuration = 0.8f;

    /// <summary>The finger's way around the tile: its distance from the middle in world units, and half its length in radians.</summary>
    private const float DragRadius = 1.45f, DragReach = 0.75f;

    private static readonly Material OutlineLook = new("Line", "Tile to be turned") { Color = Color.Parse("FFFDF6") };

    private static readonly ITemplate<LineRenderer> HexOutline = new Template<LineRenderer>("Outline", static root =>
    {
        LineRenderer line = root.Add(
            new LineRenderer { Material = OutlineLook, Width = 0.08f, IsClosed = true, IsInWorld = false, Facing = Vector3.UnitY });
        // Six corners, 60 degrees apart at 0, 60 and so on to 300, each 1.06 from the middle.
        // IsClosed joins the last to the first.
        line.SetPoints([.. Enumerable.Range(0, 6).Select(static i => Vector3.Transform(new Vector3(1.06f, 0.03f, 0), Rotations.AboutY(60 * i)))]);
        return line;
    });

    private UiNode _rotationIconRoot = null!;
    private SceneObject? _outline;
    private Vector3 _cellPos;
    private int _startCounter;
    /// <summary>
    /// Set when a hex is registered and cleared when a run starts, so one tile does not start the
    /// lesson twice.
    /// </summary>
    private bool _isJustPutDown;

    /// <summary>How far the finger has come on its way, from -1 to 1.</summary>
    private float _way;

    /// <summary>Of the arrows, in degrees per second.</summary>
    public float RotationSpeed { get; init; } = 60;

    public int RepeatCount { get; init; } = 4;

    protected override bool StopsWhenDone => true;

    /// <summary>
    /// A remote value, where there is one, wins over RepeatCount.
    /// </summary>
    public int GetRepeatCount() => QuendleExt.Remote?.game_tutorial_rotation_repeat_count ?? RepeatCount;

    /// <summary>
    /// The present angle must score strictly less than the best one found by TryOn. A tile that
    /// already lies at its best, or has fewer than two elements, starts nothing.
    /// </summary>
    public override bool CanStartStep() =>
        _isJustPutDown
        && _startCounter < GetRepeatCount()
        && _gameManager.CanTurnPendingTile
        && _gridBehaviour.CurrentGameHex.Value is { HexCoverData.Elements.Count: > 1 } hex
        && _gridBehaviour.TryOn(hex.HexCoverData, hex.GridPos, null, out _, out int bestScore)
        && _gridBehaviour.GetScore(hex.HexCoverData, hex.GridPos, hex.SextantRotation.Value) < bestScore;

    protected override void Build(UiNode visualRoot) => _rotationIconRoot = visualRoot.AddIcon("tutorial/turn", 88).Node;

    protected override void OnInitializeStep()
    {
        On(_gridBehaviour.OnGameHexRegisteredAsObservable(), _ => _isJustPutDown = true);
        StartOn(_gameManager.CreateMode);
        StopOn(_gameManager.CreateMode.Where(static mode => mode != CreateModes.Creating));
        StopOn(_gridBehaviour.OnHexGridUpdatedAsObservable());
        // With a count of 4, the fourth run raises the counter to 4, and the confirmation after it
        // completes the step.
        On(_gameManager.OnCellPlacementConfirmedAsObservable().Where(_ => _startCounter >= GetRepeatCount()), _ => CompleteStep());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        // Counted at the start, so a run that is stopped early uses up one of the repeats too.
        _startCounter++;
        _isJustPutDown = false;
        _cellPos = _gridBehaviour.GetCurrentCellPos() with { Y = 0 };
        _gameManager.SetFocusPosition(_cellPos);
        Switches.SetViewInput(false);
        Switches.SetConfirmBar(false);
        _rotationIconRoot.SetActive(false);
        // Hangs on the tile's own visual, so it turns with the tile, and has to be destroyed
        // separately when the run stops.
        _outline = HexOutline.Create(_gridBehaviour.CurrentGameHex.Value!.VisualTransform).Object;
        _outline.LocalEuler = new Vector3(0, 30, 0);
        Say("tutorial_turn", TextBoxPosition.Up);
        StartRoutine(DragBackAndForth()).AddTo(_runDisposable);
    }

    protected override void OnStepStopped()
    {
        _outline?.Destroy();
        _outline = null;
        _gridBehaviour.UpdateAllBoundCells();
        base.OnStepStopped();
    }

    /// <summary>
    /// At _way 0 the finger is 1.45 units from the tile along negative Z, before the camera's
    /// rotation is applied; at 1 it has gone 0.75 radians around, to about (0.99, -1.06) in X and
    /// Z. Following the camera keeps the arc on the same side of the view.
    /// </summary>
    private Vector3 FingerPlace()
    {
        var around = new Vector3(MathF.Sin(_way * DragReach), 0, -MathF.Cos(_way * DragReach));
        return GameWorldPosToUIWorldPos(_cellPos + Vector3.Transform(around * DragRadius, Rotations.AboutY(_gameManager.CameraRotation.Value)));
    }

    private IEnumerator<Pause> DragBackAndForth()
    {
        yield return Pause.Seconds(0.5f);
        _way = -1;
        TutorialFinger finger = GetFinger();
        finger.Show(FingerPlace, TutorialFingerDirection.Up);
        // Has no end of its own; the routine is disposed with the run.
        for (int direction = 1; ; direction = -direction)
        {
            // A scale of -1 mirrors the arrows for the way back.
            _rotationIconRoot.LocalScale = new Vector3(direction, 1, 1);
            finger.SetFingerState(TutorialFingerStates.Pressed);
            if (direction < 0)
                yield return Pause.Seconds(0.8f);

            _rotationIconRoot.SetActive(true);
            for (float time = 0; time < DragDuration; time += Runtime.Current.Clock.DeltaTime)
            {
                // The cosine eases both ends. For direction 1 it goes from -1 through 0 at 0.4
                // seconds towards 1 at 0.8; for direction -1 it runs the other way, so each drag
                // begins where the last one ended.
                _way = -direction * MathF.Cos(MathF.PI * time / DragDuration);
                _rotationIconRoot.Position = GameWorldPosToUIWorldPos(_cellPos);
                // At 60 degrees per second the arrows turn by about 48 degrees in one drag.
                _rotationIconRoot.LocalEuler = Vector3.UnitZ * direction * RotationSpeed * time;
                yield return Pause.Frame;
            }

            _rotationIconRoot.SetActive(false);
            finger.SetFingerState(TutorialFingerStates.Unpressed);
            yield return Pause.Seconds(direction > 0 ? 0.3f : 0.2f);
        }
    }
}
