using Oskavel.Engine.Storage;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>What the game finds when a test starts it. <see cref="GameStart"/> applies it.</summary>
public sealed record StartConditions
{
    /// <summary>
    /// Remote settings that every test gets unless it is <see cref="AsShipped"/>, in the form of <see cref="Settings"/>. A feature
    /// that ships switched on and would get in the way of other features' tests is switched off here, and on in its own tests.
    /// </summary>
    public const string CommonSettings = """
        "game_flying_decor_enable": 0,
        "game_levels_continue_from_progress": 1,
        "chests_placement_config": "{}",
        "game_feature_boardeffects_enabled": 0,
        "game_life_enable": 0,
        "feature_hud_offer_enable": 0,
        "shop_enabled": 0,
        "game_unique_tiles_enabled": 0,
        "game_ui_set_type": 0,
        "game_feature_matching_reward_enabled": 0,
        "game_feature_skills_enabled": 0,
        "game_feature_bonuses_enabled": 0,
        "game_feature_bonus_tiles_enabled": 0,
        "game_feature_chameleon_enable": 0,
        "game_feature_coverwave_enabled": 0,
        "game_feature_supertiles_enabled": 0,
        "game_feature_goals_enabled": 0,
        "game_feature_prod_simple_enabled": 0,
        "game_feature_tutorial_enabled": 0
        """;

    /// <summary>Remote game settings as they stand between the braces: <c>"haptic_enabled": 0</c>. They win over the common ones.</summary>
    public string Settings { get; init; } = "";

    /// <summary>Stores values before the game reads any: <c>store => store.SetInt(GameKeys.Progress, 6)</c>.</summary>
    public Action<Preferences>? Stored { get; init; }

    /// <summary>The size in pixels; null keeps the size that the screen has, at first 1280 by 720.</summary>
    public (int Width, int Height)? Window { get; init; }

    /// <summary>
    /// The player's data folder, with the store as a file in it, so that a later game can go on from there. The caller deletes it.
    /// With null, the store and the files end with the game.
    /// </summary>
    public string? DataFolder { get; init; }

    /// <summary>In developer mode, lets the validator run at the start. Its popup would take the taps of other tests.</summary>
    public bool RunsValidator { get; init; }

    /// <summary>Lets the migrations run. They would take the progress that other tests store for an old profile, and unlock its prizes.</summary>
    public bool RunsMigrations { get; init; }

    /// <summary>Leaves <see cref="CommonSettings"/> out: the game is what a new player gets.</summary>
    public bool AsShipped { get; init; }

    /// <summary>Settings with which the results of every won level offer to build on, from a progress on.</summary>
    public static string BuildingOnFrom(int progress) =>
        $$""" "game_levels_continue_from_progress": 0, "game_progress_unlocks": "[{ 'Progress': {{progress}}, 'Keys': ['LevelEndEndless'] }]" """;

    /// <param name="settings">Further remote settings, in the form of <see cref="Settings"/>.</param>
    public static StartConditions InSkin(UISetTypes skin, string settings = "") =>
        new() { Settings = $""" "game_ui_set_type": {(int)skin}, {settings} """ };
}
