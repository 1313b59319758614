/*
 * Creates a NavMeshQuestController when the feature is switched on, and takes it down when it is
 * switched off. In between, the controller is registered with the game manager for level starts
 * and with the grid for filling and export, and is published through Controller for the views and
 * pointers. The manager also offers the goal of building a path, which is on as long as the
 * manager is enabled.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests.Goal;
using Oskavel.Game.Features.NavMeshQuests.Pointers;
using Oskavel.Game.Features.NavMeshQuests.Views;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Joins the travellers to the game while it is switched on.</summary>
public sealed class NavMeshQuestManager : ToggleManagerBase<NavMeshQuestManagerConfig>, IGoalKindSource
{
    private static readonly GoalKind PathGoal =
        GoalKind.Of<NavMeshQuestGoal>(GoalType.BuildPath, static (item, goal) => new NavMeshQuestGoalItemLogic(item, goal))
            with
        { ImagePrefab = NavMeshQuestsIcon.Template };

    private readonly ReactiveValue<NavMeshQuestController?> _controller = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _grid = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private GameLocalNavMeshBuilder _navMeshBuilder = null!;
    [Peer] private TutorialController _tutorialController = null!;

    /// <summary>Null while the feature is off.</summary>
    public ReadOnlyReactiveValue<NavMeshQuestController?> Controller => _controller;

    public GoalKind GoalKind => PathGoal;

    public bool IsGoalOn => IsEnabled();

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        var controller = new NavMeshQuestController(Config, _gameManager, _grid, _coversManager, _navMeshBuilder);
        // Published before ShowViews, because the pointer logics are given this manager and reach
        // the controller through it.
        _controller.Value = controller;
        _gameManager.AddPredefineProcessor(controller);
        _grid.AddGridLayer(controller);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        ShowViews();
    }

    protected override void OnManagerDisabled()
    {
        if (_controller.Value is { } controller)
        {
            // The controller is unregistered first, so that neither the game nor the grid calls it
            // while it is taken down. Clear precedes Dispose because it still works with Model,
            // which Dispose ends.
            _gameManager.RemovePredefineProcessor(controller);
            _grid.RemoveGridLayer(controller);
            controller.Clear();
            controller.Dispose();
        }

        _controller.Value = null;
        base.OnManagerDisabled();
    }

    private void ShowViews()
    {
        var targetsUI = Runtime.Current.World.Require<TargetsUI>();
        var mainView = Object.AddChild(nameof(NavMeshQuestMainView)).Add<NavMeshQuestMainView>();
        // The view sits on a child object of its own, so it must be destroyed explicitly along
        // with the other entries of the toggle.
        Disposable.Create(mainView.Object.Destroy).AddTo(_toggleCompositeDisposable);
        targetsUI
            .AddLogicComponents(new NavMeshQuestActorTargetUiLogic(this), new NavMeshQuestGoalTargetUiLogic(this), new NavMeshQuestBlockedTargetUiLogic(this))
            .AddTo(_toggleCompositeDisposable);
    }
}
