/*
 * Plays the fanfare and the confetti of a won level, driven by two subscriptions made in OnStart.
 * FollowSession listens to the current session and plays the sound when it turns complete.
 * FollowState starts the confetti routine at LevelEnd if the session is complete, and stops it on
 * a return to the menu or to play. The routine picks town tiles at random and throws bursts over
 * the middle of their areas.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.Ambience;

/// <summary>Celebrates a win: a fanfare when the level becomes complete, and confetti over its towns once it has ended.</summary>
public sealed class LevelEndActions : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private VibrationsManager _vibrationsManager = null!;
    /// <summary>
    /// Belongs to the current session only and is replaced with it, unlike the subscriptions in
    /// _compositeDisposable, which last as long as the component.
    /// </summary>
    private IDisposable? _sessionSubscription;
    private Routine? _winAction;

    public ITemplate<PoolableFx> ConfettiFx { get; set; } = Confetti.Template;

    /// <summary>Seconds between two bursts.</summary>
    public FloatRange ConfettiInterval { get; set; } = (1, 2);

    /// <summary>How high above the middle of a town a burst begins.</summary>
    public float ConfettiSpawnHeight { get; set; } = 2;

    public SoundPlacements WinSound { get; set; } = SoundPlacements.WIN_FANFARE;

    public GameHapticTypes WinHapticType { get; set; } = GameHapticTypes.HeavyImpact;

    public void PlayWinAction()
    {
        GameDebug.Log("Play End level actions");
        // Ends a routine that is still running, so that two never throw confetti side by side.
        _winAction?.Dispose();
        _winAction = StartRoutine(ThrowConfetti());
        _vibrationsManager.TriggerHapticType(WinHapticType);
    }

    public void StopWinAction()
    {
        _winAction?.Dispose();
        _winAction = null;
        GameDebug.Log("Stop End level actions");
    }

    public void PlayConfettiInWorldPos(Vector3 worldPos)
    {
        PoolableFx? burst = Pool.Instance.CreateObject(ConfettiFx, Object, worldPos + Vector3.UnitY * ConfettiSpawnHeight, Quaternion.Identity);
        burst?.Object.LocalScale = new Vector3(Confetti.ScaleFor(_gridBehaviour.GetGridBounds));
    }

    protected override void OnStart()
    {
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowState).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _winAction?.Dispose();
        _sessionSubscription?.Dispose();
        _compositeDisposable.Dispose();
    }

    private void FollowSession(Session? session)
    {
        _sessionSubscription?.Dispose();
        // Skip(1) passes over the value that is delivered on subscribing, so a session that is
        // already complete when it arrives plays no fanfare. Without a session the field becomes
        // null.
        _sessionSubscription = session?.IsComplete
            .Skip(1)
            .Where(static isComplete => isComplete)
            .Subscribe(_ => SoundManager.Instance.PlaySoundAfter(WinSound, SoundPlacements.GOAL_COMPLETE));
    }

    private void FollowState(GameStates state)
    {
        // Other states leave running confetti alone, and a LevelEnd without completion starts
        // none.
        if (state is GameStates.MainMenu or GameStates.Game)
            StopWinAction();
        else if (state == GameStates.LevelEnd && _gameManager.Session.Value?.IsComplete.Value == true)
            PlayWinAction();
    }

    private IEnumerator<Pause> ThrowConfetti()
    {
        // The town tiles are gathered once, when the routine first runs. Without a town it ends at
        // once; otherwise it goes on until it is disposed.
        HexCoord[] towns = [.. _gridBehaviour.GameHexes.Where(tile => tile.Value.HexCoverData?.CoverCount(CoverTypes.Town) > 0).Select(tile => tile.Key)];
        while (towns.Length > 0)
        {
            // Draws among tiles, not areas, so a town spread over many tiles is chosen more often.
            // A tile that yields no area skips its burst but still waits for the interval.
            if (FindTownArea(towns[GlobalRandom.Range(0, towns.Length)]) is { } area)
                PlayConfettiInWorldPos(_gridBehaviour.GetAreaCenter(area));
            yield return Pause.Seconds(GlobalRandom.Range(ConfettiInterval.Min, ConfettiInterval.Max));
        }
    }

    /// <summary>
    /// Tries the six sides of the tile in order and returns the area of the first town side that
    /// has one with tiles in it. That area can reach beyond this tile, and a tile with two separate
    /// towns gives only the first.
    /// </summary>
    private HashSet<TriTile>? FindTownArea(HexCoord place)
    {
        for (int side = 0; side < 6; side++)
        {
            if (_gridBehaviour.TryGetTriCell(place.GetTriGridPos(side), out TriCell cell)
                && cell.CoverType == CoverTypes.Town
                && cell.Area?.TriTiles is { Count: > 0 } area)
                return area;
        }

        return null;
    }
}
