/*
 * Plays a fresh game through seven levels, once for each set of settings, and then asks the
 * tutorial which of its steps were completed. The settings are text constants that are handed to
 * the game at its start.
 */
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>A new player goes through the first levels of what the game has but doesn't ship.</summary>
public sealed class VariantCampaignTests
{
    public const string Classic = """ "game_ui_set_type": 0 """;

    /// <summary>
    /// Members without braces around them, as StartConditions is given them here. RandomInputTests
    /// starts a game with the same text, so a change alters that test too.
    /// </summary>
    public const string EveryVariant = """
        "game_feature_combomatching_enabled": 1,
        "game_feature_matching_tile_enable": 1,
        "game_feature_prodbuildings_enabled": 1,
        "game_feature_prod_simple_enabled": 0,
        "game_feature_skills_is_global": 1,
        "game_tile_generator_pattern_enable": 1,
        "game_score_manager_unique_choosing_strategy": 1,
        "game_stay_on_level_mode_enabled_from_level": 1,
        "quenPromoEnabled": 1,
        "ads_rateus_on_level": 1
        """;

    [Theory]
    [InlineData(Classic, 7, "HintTutorialStep")]
    [InlineData(EveryVariant, 7, "ProductionBuildingPlacementTutorialStep")]
    public void The_first_levels_end_without_an_error(string settings, int levels, string lesson)
    {
        using var game = new TestGame();
        TutorialController lessons = game.StartFirstLevel(new StartConditions { AsShipped = true, Settings = settings }).Require<TutorialController>();

        new CampaignPlayer(game).PlayThrough(levels);

        // Two steps are expected under both settings, and the third belongs to the settings of the
        // case.
        new[] { "GetFirstRewardTutorialStep", "ZoomTutorialStep", lesson }.ShouldAllBe(name => lessons.IsStepCompleted(name));
    }
}
