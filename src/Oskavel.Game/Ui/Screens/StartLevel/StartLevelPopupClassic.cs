using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>One card: the biome, what wins the level, what it is made of and what it pays.</summary>
public sealed partial class StartLevelPopupClassic : StartLevelPopupBase
{
    private const string StartPlace = "ad_interstitial_lvlstart";

    private const string ScoreToWinLabelCode = "start_level_score_label";
    private const string ScoreToWinLabelInProgressCode = "start_level_score_inprogress_label";
    private const string ScoreToWinLabelCompleteCode = "start_level_score_complete_label";

    private GameManager _gameManager = null!;
    private LocationsManager _locationsManager = null!;
    private Level? _level;
    private int _id;
    private LevelTypes _levelType;
    private BiomeTypes _biome;
    private bool _isContinue;
    private bool _isRewardReceived;
    private bool _isComplete;
    private GenerationRule _generationRule = new();

    public override Type GetViewType() => typeof(StartLevelPopupBase);

    public override void SetData(StartLevelPopupArgs data)
    {
        (_id, _levelType, _level, _biome) = (data.Id, data.LeveType, data.Level, data.Biome);
        (_isContinue, _isRewardReceived, _isComplete) = (data.CanContinue, data.IsRewardReceived, data.IsComplete);

        bool canHaveSave = _levelType is not (LevelTypes.Endless or LevelTypes.Bonus);
        _playButton.Object.SetActive(!_isContinue);
        _continueButton.Object.SetActive(canHaveSave && _isContinue && !_isComplete);
        _continueCompletedButton.Object.SetActive(canHaveSave && _isContinue && _isComplete);
        _restartButton.Object.SetActive(canHaveSave && _isContinue);
        _endlessRoot.SetActive(_levelType == LevelTypes.Endless);
        _goalRoot.SetActive(canHaveSave);

        _scoreToWinLabel.Text = Localization.LocalizeCode(
            _isComplete ? ScoreToWinLabelCompleteCode : _isContinue ? ScoreToWinLabelInProgressCode : ScoreToWinLabelCode);
        _scoreToWin.Text = _isContinue && !_isRewardReceived
            ? $"<sprite index=0> {data.CurScore}/{data.TargetScore}"
            : $"<sprite index=0> {(_isComplete ? data.CurScore : data.TargetScore)}";
        _rewardCount.Text = $"<sprite index=0> {data.Reward}";
        _rewardRoot.SetActive(_levelType != LevelTypes.Endless && !_isRewardReceived);
        Title!.Text = GetHeader();
        ShowCovers(_level?.Data.GenRule ?? data.GenRule!);
        _biomeImage.Sprite = ConfigAssets.Get<BiomesInfoConfig>().GetPreviewSprite(_biome);
        _typeSign.SetSprite((int)_levelType);
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        _gameManager = world.Require<GameManager>();
        _locationsManager = world.Require<LocationsManager>();
    }

    private string GetHeader() => _levelType switch
    {
        LevelTypes.Main => $"{Localization.LocalizeCode("level")}{_id + 1}",
        LevelTypes.Extra => $"{Localization.LocalizeCode("level_extra")} {_id + 1}",
        LevelTypes.Endless => "Endless",
        LevelTypes.Bonus => "Bonus",
        LevelTypes.Predefined => $"{Localization.LocalizeCode("level_predefined")} {_id + 1}",
        _ => "",
    };

    private void ShowCovers(GenerationRule rule)
    {
        Migration.FixGrassInGenRule(rule);
        _generationRule = rule;
        _coverTypesContainer.SetCoverTypes(rule.GetCoversList().Select(cover => (_biome, cover)), hideCovers: _levelType == LevelTypes.Endless);
    }

    private void Play()
    {
        if (!IsOpen)
            return;

        if (_levelType == LevelTypes.Endless)
            _gameManager.StartNewEndless(_locationsManager.Difficulty.Value, _generationRule, _biome);
        else
            _gameManager.StartLevel(_level!, StartPlace);
        Leave("play", 1);
    }

    private void Continue(string button, int result)
    {
        if (!IsOpen)
            return;

        _gameManager.StartLevel(_level!, StartPlace, _isContinue);
        Leave(button, result);
    }

    private void Restart()
    {
        if (!IsOpen)
            return;

        if (_isComplete)
            AnalyticsManager.Instance.IncrRebuildCount(_id, (int)_levelType);
        else
            AnalyticsManager.Instance.IncrRestartCount(_id, (int)_levelType);
        _gameManager.StartLevel(_level!, "");
        Leave("restart", 3);
    }

    private void Leave(string button, int result)
    {
        TrackButtonPressed(button);
        CloseWithResult(result);
    }
}
