using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>
/// Offers to play a level. The result says how it was left: 0 by closing it, 1 into a new play, 2 into the saved one, 3 into
/// one that starts over, 4 into the saved one of a level that is won.
/// </summary>
public abstract class StartLevelPopupBase : PopupWithDataAndResult<StartLevelPopupArgs, int>
{
    private const string StartPlace = "ad_interstitial_lvlstart";

    [Peer] private GameManager _gameManager = null!;
    [Peer] private LocationsManager _locationsManager = null!;

    protected StartLevelPopupArgs Data { get; private set; } = new();

    /// <summary>The biome that is shown, in which a new endless land starts.</summary>
    protected BiomeTypes Biome => Data.Biome;

    protected GenerationRule GenerationRule { get; private set; } = new();

    /// <summary>Endless and bonus levels have no target, and are not restarted from here.</summary>
    protected bool HasTarget => Data.LeveType is not (LevelTypes.Endless or LevelTypes.Bonus);

    /// <summary>The saved land is still to be won. A bonus level has nothing to win but its coins.</summary>
    protected bool OffersContinue => Data.CanContinue && (Data.LeveType == LevelTypes.Bonus ? !Data.IsRewardReceived : !Data.IsComplete);

    /// <summary>Any other saved land can be built on.</summary>
    protected bool OffersBuildOn => Data.CanContinue && !OffersContinue;

    protected bool HasReward => Data.LeveType != LevelTypes.Endless && !Data.IsRewardReceived;

    /// <summary>The text code of the caption over <see cref="ScoreText"/>.</summary>
    protected string ScoreLabelCode =>
        Data.IsComplete ? "start_level_score_complete_label" : Data.CanContinue ? "start_level_score_inprogress_label" : "start_level_score_label";

    /// <summary>For a label whose first icon is the star.</summary>
    protected string ScoreText => Data.CanContinue && !Data.IsRewardReceived
        ? $"<sprite index=0> {Data.CurScore}/{Data.TargetScore}"
        : $"<sprite index=0> {(Data.IsComplete ? Data.CurScore : Data.TargetScore)}";

    protected string BonusText => Localization.LocalizeCode(HasReward ? "start_bonus_descr" : "start_bonus_complete_descr");

    public override Type GetViewType() => typeof(StartLevelPopupBase);

    /// <summary>Overrides call the base first.</summary>
    public override void SetData(StartLevelPopupArgs data)
    {
        Data = data;
        GenerationRule = data.Level?.Data.GenRule ?? data.GenRule!;
        Migration.FixGrassInGenRule(GenerationRule);
        ShowCovers();
    }

    protected abstract void ShowCovers();

    /// <summary>A level that is won has no goal any more, whether it is built on or begun again. The player hears of it here.</summary>
    protected void ShowFreePlay(Button playButton, Label note)
    {
        bool isFree = HasTarget && Data.IsComplete;
        note.Object.SetActive(isFree);
        playButton.Object.RequireInChildren<Label>(includeInactive: true).Text = Localization.LocalizeCode(isFree ? "free_play" : "play");
    }

    protected void Play()
    {
        if (!IsOpen)
            return;

        if (Data.LeveType == LevelTypes.Endless)
            _gameManager.StartNewEndless(_locationsManager.Difficulty.Value, GenerationRule, Biome);
        else
            _gameManager.StartLevel(Data.Level!, StartPlace);
        Leave("play", 1);
    }

    protected void Continue() => Continue("continue", 2);

    protected void BuildOn() => Continue("continue_completed", 4);

    private void Continue(string button, int result)
    {
        if (!IsOpen)
            return;

        _gameManager.StartLevel(Data.Level!, StartPlace, Data.CanContinue);
        Leave(button, result);
    }

    protected void Restart() => TaskUtils.AvoidUnobserved(AskAndRestart());

    private async Task AskAndRestart()
    {
        if (!IsOpen || (Data.HasTiles && !await RestartQuestion.AskAsync()) || !IsOpen)
            return;

        if (Data.IsComplete)
            AnalyticsManager.Instance.IncrRebuildCount(Data.Id, (int)Data.LeveType);
        else
            AnalyticsManager.Instance.IncrRestartCount(Data.Id, (int)Data.LeveType);
        _gameManager.StartLevel(Data.Level!, "");
        Leave("restart", 3);
    }

    private void Leave(string button, int result)
    {
        TrackButtonPressed(button);
        CloseWithResult(result);
    }
}
