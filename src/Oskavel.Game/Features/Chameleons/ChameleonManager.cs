using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>
/// Chameleon tiles. They have no cover of their own: each side takes the cover that it faces, when the tile is put down or when
/// another one comes to lie beside it later.
/// </summary>
public sealed partial class ChameleonManager : ToggleManagerBase<ChameleonManagerConfig>
{
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private BordersGridBehaviour _bordersGridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private TutorialController _tutorialController = null!;

    /// <summary>Whether a tile has a side that has not taken a cover yet. False for null.</summary>
    public static bool HasChameleon(HexCoverData? tile) => tile?.CoverCount(CoverTypes.Chameleon) > 0;

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_chameleon_enable;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        FollowBoard();
        if (Config.SpawnFromGenerator)
            _tileGenerator.AddStage(Generate, _generationChanceAccumulator.IncreaseCharges, TileGeneratorStageTypes.Features, FeatureTypes.Chameleon);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // The pending tile would otherwise be paid for matches that no longer become permanent.
        if (!IsDestroyed && IsPreviewing)
            _gameManager.CancelGameHexManipulation();
        _sessionCreationDisposables.Clear();
        _tileGenerator.RemoveStage(Generate, FeatureTypes.Chameleon);
        base.OnManagerDisabled();
    }
}
