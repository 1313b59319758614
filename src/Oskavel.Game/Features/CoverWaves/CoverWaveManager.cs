using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>
/// Marks a piece of a common tile now and then. When that tile is placed, a <see cref="CoverWave"/> runs over the area of the piece
/// and pays coins for its size.
/// </summary>
public sealed partial class CoverWaveManager : ToggleManagerBase<CoverWaveConfig>, ISavedWithLevel
{
    [Peer] private GameManager _gameManager = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private UIManager _uiManager = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _generationChanceAccumulator = new GenerationChanceAccumulator(GetManagerId());
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_coverwave_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        UICanvas canvas = _uiManager.CreateDynamicCanvas(this);
        TilesHandRoom.PutUnderTray(canvas.Canvas!);
        Config.LabelLayerTemplate.Create(canvas.Object);
        _gridBehaviour.OnGameHexRegisteredAsObservable().Subscribe(put => NoteMark(put.GameHex)).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(hex => ProcessWaves(hex.GridPos)).AddTo(_toggleCompositeDisposable);
        _gameManager.Session.WhereNotNull().Subscribe(RestoreChance).AddTo(_toggleCompositeDisposable);
        _gameManager.GameState.Where(static state => state == GameStates.Game).Subscribe(_ => FindMarks()).AddTo(_toggleCompositeDisposable);

        // The wave of a level's last tile runs on while the level ends.
        _gameManager.OnBeforeGameStateChangedAsObservable()
            .Where(static state => state is not (GameStates.Game or GameStates.LevelEnd))
            .Subscribe(_ => CutWavesShort())
            .AddTo(_toggleCompositeDisposable);

        // The stage comes first, because a lesson may pause it at once.
        AddStage();
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        RemoveStage();
        IsGenerationDisabled = false;
        CutWavesShort();
        _uiManager.RemoveDynamicCanvas(this);
        base.OnManagerDisabled();
    }
}
