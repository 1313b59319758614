/*
 * Fills the chest config with known mistakes and compares the messages of ChestValidation, in
 * their exact order. The validation takes no arguments, so the test changes the config object that
 * ConfigAssets hands out, after the scene is loaded.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ChestValidationTests
{
    [Fact]
    public void Broken_chests_and_presets_are_reported_in_order()
    {
        using var game = new TestGame();
        game.LoadGameScene();
        var config = ConfigAssets.Get<ChestManagerConfig>();
        config.Chests = [Chest("empty"), Chest("sound", "a"), Chest("astray", "a", "nowhere"), Chest("bare")];
        // Presets b and c link to each other and d to itself. Preset a only leads into that circle
        // and is not reported for it, but its null item is.
        config.Presets =
        [
            new() { Key = "a", LinkedPresets = ["b"], Items = [null, new GameContentRareItem()] },
            new() { Key = "b", LinkedPresets = ["c", "nowhere"] },
            new() { Key = "c", LinkedPresets = ["b"] },
            new() { Key = "d", LinkedPresets = ["d"] },
            new() { Key = "tile", Items = OfEachType("landmark_castle") },
            new() { Key = "cow", Items = OfEachType("creature_cow") },
        ];

        // The castle is a unique tile and the cow a life, so each key is wrong for the other two
        // content types and gives two messages.
        new ChestValidation().Run().Select(result => result.Message).ShouldBe(
        [
            "Some chests have no rewards: empty, bare",
            "Some chests reference unknown presets: astray",
            "Some presets contain broken items: a",
            "Some presets reference unknown presets: b",
            "Presets tile has an invalid content item (super tile landmark_castle)",
            "Presets tile has an invalid content item (life landmark_castle)",
            "Presets cow has an invalid content item (unique tile creature_cow)",
            "Presets cow has an invalid content item (super tile creature_cow)",
            "Preset b references itself!",
            "Preset c references itself!",
            "Preset d references itself!",
        ]);
    }

    private static ChestData Chest(string key, params string[] presets) =>
        new() { Key = key, Presets = [.. presets.Select(preset => new PresetEntry { Key = preset, Weight = 1 })] };

    /// <summary>
    /// One item per content type, all with the same key, so at most one of them can fit.
    /// </summary>
    private static ItemDataBase[] OfEachType(string key) =>
        [.. Enum.GetValues<GameContentTypes>().Select(type => new GameContentItem { ContentType = type, Key = key })];
}
