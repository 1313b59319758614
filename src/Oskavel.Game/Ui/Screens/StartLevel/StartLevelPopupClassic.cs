using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>One card: the biome, what wins the level, what it is made of and what it pays.</summary>
public sealed partial class StartLevelPopupClassic : StartLevelPopupBase
{
    public override void SetData(StartLevelPopupArgs data)
    {
        base.SetData(data);
        _playButton.Object.SetActive(!data.CanContinue);
        _continueButton.Object.SetActive(OffersContinue);
        _buildOnButton.Object.SetActive(OffersBuildOn);
        _restartButton.Object.SetActive(HasTarget && data.CanContinue);
        _endlessRoot.SetActive(data.LeveType == LevelTypes.Endless);
        _bonusText.Object.SetActive(data.LeveType == LevelTypes.Bonus);
        _bonusText.Text = BonusText;
        _goalRoot.SetActive(HasTarget);
        ShowFreePlay(_playButton, _freePlayNote);

        _scoreToWinLabel.Text = Localization.LocalizeCode(ScoreLabelCode);
        _scoreToWin.Text = ScoreText;
        _rewardCount.Text = $"<sprite index=0> {data.Reward}";
        _rewardHardCount.Text = $"<sprite index=0> {data.HardReward}";
        _rewardHardCount.Object.SetActive(data.HardReward > 0);
        _rewardRoot.SetActive(HasReward);
        Title!.Text = GetHeader();
        _biomeImage.Sprite = ConfigAssets.Get<BiomesInfoConfig>().GetPreviewSprite(Biome);
        _typeSign.SetSprite((int)data.LeveType);
        _typeTooltip.SetPlainText(data.LeveType switch
        {
            LevelTypes.Extra => Localization.LocalizeCode("level_sign_hard_tooltip"),
            LevelTypes.Predefined => Localization.LocalizeCode("level_sign_layout_tooltip"),
            LevelTypes.Bonus => BonusText,
            _ => Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(Biome)),
        });
    }

    protected override void ShowCovers() => _coverTypesContainer.SetCoverTypes(
        GenerationRule.GetCoversList().Select(cover => (Biome, cover)), hideCovers: Data.LeveType == LevelTypes.Endless);

    private string GetHeader() => Data.LeveType switch
    {
        LevelTypes.Main => $"{Localization.LocalizeCode("level")}{Data.Id + 1}",
        LevelTypes.Extra => $"{Localization.LocalizeCode("level_extra")} {Data.Id + 1}",
        LevelTypes.Endless => "Endless",
        LevelTypes.Bonus => "Bonus",
        LevelTypes.Predefined => $"{Localization.LocalizeCode("level_predefined")} {Data.Id + 1}",
        _ => "",
    };
}
