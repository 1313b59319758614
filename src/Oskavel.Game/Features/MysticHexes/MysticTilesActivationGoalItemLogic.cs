/*
 * Subscribes to the board's pending tile and shows on the goal's item how many stones placing it
 * would complete.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals.Views;
using R3;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Previews how many mystic hexes the pending tile would activate.</summary>
public sealed class MysticTilesActivationGoalItemLogic(GoalItemUI item, MysticTilesActivationGoal goal)
    : BaseGoalItemLogic<MysticTilesActivationGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        var board = Runtime.Current.World.Require<GridBehaviour>();
        // Only stones with exactly one placement missing count: neighbours that need 1, 3 and 1
        // give 2. Empty sides and other hexes yield null, which never equals 1.
        board.CurrentGameHex.Subscribe(pending => GoalItemUI.SetReward(pending == null
            ? 0
            : Enumerable.Range(0, 6).Count(side => MysticManager.GetMissingTouches(board.GetGameHex(pending.GridPos.Neighbor(side))) == 1)))
            .AddTo(_compositeDisposable);
    }
}
