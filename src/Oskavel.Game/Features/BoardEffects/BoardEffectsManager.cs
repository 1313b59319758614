/*
 * Creates the controller and its view when the feature is switched on and takes both down when it
 * is switched off. While it is on, the controller is registered with the game manager as a
 * predefine processor and with the grid as a layer. Others reach it through Controller, whose
 * value turns null on switching off, so they must be ready to let go of it.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Owns a <see cref="BoardEffectsController"/> while the feature is on, and joins it to the board and the course of a level.</summary>
public sealed class BoardEffectsManager : ToggleManagerBase<BoardEffectsConfig>, ISessionAdditionalScoreProvider
{
    private readonly ReactiveValue<BoardEffectsController?> _controller = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _grid = null!;
    [Peer] private TutorialController _tutorialController = null!;

    /// <summary>Null while the feature is off.</summary>
    public ReadOnlyReactiveValue<BoardEffectsController?> Controller => _controller;

    /// <summary>Null while the feature is off.</summary>
    public BoardEffectsMainView? MainView { get; private set; }

    /// <summary>
    /// Adds nothing to the score while the feature is off.
    /// </summary>
    public int GetAdditionalScore(GameHex tile) => _controller.Value?.GetAdditionalScore(tile) ?? 0;

    /// <summary>
    /// The converter is registered on waking, not on enabling, so it does not depend on whether the
    /// feature is on.
    /// </summary>
    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.World.Require<SaveManager>().RegisterJsonConverter(new SavedHexConverter());
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_boardeffects_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // The controller subscribes to the board in its constructor, so it reacts to events even
        // before it is added as a processor and layer below.
        var controller = new BoardEffectsController(Config, Runtime.Current.World);
        _controller.Value = controller;
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _gameManager.AddPredefineProcessor(controller);
        _grid.AddGridLayer(controller);
        MainView = BoardEffectsMainView.Template.Create(Object);
    }

    /// <summary>
    /// Takes things down from the outside in: the view goes first, then the registrations, then the
    /// published value, and the controller is disposed last, when observers have seen the null.
    /// </summary>
    protected override void OnManagerDisabled()
    {
        MainView?.Object.Destroy();
        MainView = null;
        if (_controller.Value is { } controller)
        {
            _gameManager.RemovePredefineProcessor(controller);
            _grid.RemoveGridLayer(controller);
            _controller.Value = null;
            controller.Dispose();
            // The grid may already be gone when this runs. If it lives, the places that effects
            // had reserved get their bound hexes back, which has to wait until the layer is
            // removed. GetReservedPositions is asked after Dispose, so the model's cells must
            // still be readable then.
            if (_grid.Alive())
            {
                foreach (HexCoord place in controller.GetReservedPositions())
                    _grid.RestoreBoundHex(place);
            }
        }

        base.OnManagerDisabled();
    }
}
