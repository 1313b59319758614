/*
 * Makes the goal's item a shortcut to the board: a click on its tooltip button looks up the open
 * targets, picks one by its place on the screen and hands that place to the game manager as the
 * camera's focus.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals.Views;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Goal;

/// <summary>A tap on the goal's item moves the camera to the open target that is nearest to the middle of the screen.</summary>
public sealed class NavMeshQuestGoalItemLogic(GoalItemUI item, NavMeshQuestGoal goal) : BaseGoalItemLogic<NavMeshQuestGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        GoalItemUI.TooltipButtonClicked.Subscribe(static _ => FocusOnNearestTarget()).AddTo(_compositeDisposable);
    }

    private static void FocusOnNearestTarget()
    {
        World world = Runtime.Current.World;
        // Viewport coordinates put the middle at (0.5, 0.5), so a target at (0.7, 0.5), squared
        // distance 0.04, beats one at (0.5, 0.9) with 0.16. Without a camera, a controller or an
        // open target the click does nothing.
        if (world.Require<CameraController>().GetCamera() is not { } camera
            || world.Require<NavMeshQuestManager>().Controller.Value?.Targets.Keys
                .Where(static target => !target.Reached)
                .MinBy(target => Vector2.DistanceSquared(camera.WorldToViewport(target.HexCoord.WorldPosition()).AsVector2(), new Vector2(0.5f)))
                is not { } nearest)
            return;

        var gameManager = world.Require<GameManager>();
        gameManager.CancelGameHexManipulation();
        gameManager.SetFocusPosition(nearest.HexCoord.WorldPosition());
    }
}
