/*
 * Ties a level goal to the mystic hexes on the board. FitTo settles the target from the layout;
 * Activate then guards the stones against erasing, and turns the manager's activations into
 * progress and its busy flag into the goal's in-process state.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using R3;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Activate so many mystic hexes; with a target of 0, all of the level's layout.</summary>
public sealed class MysticTilesActivationGoal : BaseGoal
{
    public override bool FitTo(LevelData level)
    {
        int inLayout = Runtime.Current.World.Require<LevelsManager>().GetMysticCountByPredefineId(level.PredefineId);
        // A target of 0 with 5 stones in the layout becomes 5; any other target is kept.
        if (TargetProgress == 0)
            TargetProgress = inLayout;
        return inLayout > 0;
    }

    /// <summary>Any tile beside a stone counts.</summary>
    public override bool AsksFor(HexCoverData tile) => true;

    public override void Activate(Session session)
    {
        var manager = Runtime.Current.World.Require<MysticManager>();
        var board = Runtime.Current.World.Require<GridBehaviour>();
        var guard = new StoneGuard(this);
        board.AddGridLayer(guard);
        Disposable.Create(() => board.RemoveGridLayer(guard)).AddTo(_compositeDisposable);
        // Holds the goal from the placement on, until the manager, which handles the later
        // after-placed event, lowers its own flag.
        board.OnGameHexPlacedAsObservable().Subscribe(_ => SetInProcess(true)).AddTo(_compositeDisposable);
        // Hexes whose result type is None raise no such event, so they add no progress.
        manager.OnAfterMysticActivated.Subscribe(_ => SetProgress(CurrentProgress.Value + 1)).AddTo(_compositeDisposable);
        manager.AnyMysticInProcess.Subscribe(SetInProcess).AddTo(_compositeDisposable);
        UpdateCompletion();
    }
}
