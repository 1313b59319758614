/*
 * Answers whether the remote settings allow an interstitial at a named place. Each place has its
 * own switch, joined with a minimum level, a minimum score or a condition on the running session.
 * Places that could interrupt the board also ask IsBoardFree, which reads the popup stack and the
 * tutorial step at the moment of the call.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Monetization;

/// <summary>Where advertisements may come between two parts of the game. The publisher sets it, place by place.</summary>
public sealed partial class MonetizationManager
{
    /// <summary>Checks only the place's own setting. False for an unknown place.</summary>
    public bool IsInterstitialEnabledInConfig(string place)
    {
        var settings = QuendleExt.GetQuendleGameConfig();
        int level = GameModel.Progress;
        // The bonus place compares the score instead of the level. The idle place has no minimum
        // level either, but needs a session in the Game state; without a session the comparison
        // with null is false, so nothing shows.
        bool result = place switch
        {
            "ad_interstitial_lvlstart" => IsOn(settings.ads_interstitial_level_start_enabled, settings.ads_interstitial_level_start_min_level),
            "ad_interstitial_lvlrestart" => IsOn(settings.ads_interstitial_level_restart_enabled, settings.ads_interstitial_level_restart_min_level),
            "ad_interstitial_lvlend" => IsOn(settings.ads_interstitial_level_end_enabled, settings.ads_interstitial_level_end_min_level),
            "ad_interstitial_lvlbreak" => IsOn(settings.ads_interstitial_level_break_enabled, settings.ads_interstitial_level_break_min_level),
            "ad_interstitial_unlock" => IsOn(settings.ads_interstitial_unlock_enabled, settings.ads_interstitial_unlock_min_level),
            "ad_interstitial_result" => IsOn(settings.ads_interstitial_result_enabled, settings.ads_interstitial_result_min_level),
            "ad_interstitial_tileplace" => IsOn(settings.ads_interstitial_tileplace_enabled, settings.ads_interstitial_tileplace_min_level),
            "ad_interstitial_coverwave" =>
                IsOn(settings.ads_interstitial_coverwave_enabled, settings.ads_interstitial_coverwave_min_level) && IsBoardFree(),
            "ad_interstitial_supertile" =>
                IsOn(settings.ads_interstitial_supertile_enabled, settings.ads_interstitial_supertile_min_level) && IsBoardFree(),
            "ad_interstitial_bonus" =>
                settings.ads_interstitial_bonus_enabled >= 1 && _scoreManager.Score.Value >= settings.ads_interstitial_bonus_minscore,
            "ad_interstitial_idle" =>
                settings.ads_interstitial_idle_enable >= 1 && _gameManager.Session.Value?.State.Value == Session.States.Game && IsBoardFree(),
            _ => false,
        };
        GameDebug.Log($"IsInterstitialEnabledInConfig {place} - curLevelNum: {level}, result - {result}");
        return result;

        // The minimum is inclusive: with enabled 1 and minLevel 5, progress 4 gives false and
        // progress 5 gives true. An enabled of 0 turns the place off at every level.
        bool IsOn(int enabled, int minLevel) => enabled >= 1 && level >= minLevel;
    }

    /// <summary>Whether no popup or tutorial step covers the board.</summary>
    private bool IsBoardFree() => _popupManager.GetTopContext() == null && _tutorialController.CurrentStep.Value == null;
}
