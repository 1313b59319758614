/*
 * Feeds a set of deliberately broken collections to the validation through the game's settings and
 * compares its messages, including their order. Validate builds the settings, loads the game scene
 * and then runs the check, which takes no arguments and so depends on the loaded game.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Scenes;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Tests.Rewards.Collections;

public sealed class CollectionValidationTests
{
    /// <summary>
    /// A reward or landmark shared by several collections is reported once less than it is used:
    /// summer_palace in a, b and c gives two messages, mill in a and c gives one. Collection h
    /// gives none, as creature_duck is a valid life although d may not use it as a super tile.
    /// </summary>
    [Fact]
    public void Broken_collections_are_reported_in_order() => Validate(advancedGallery: 1).ShouldBe(
    [
        "Reward is duplicated: a, b, c!",
        "Unique tile mill used in several collections: a, c!",
        "Reward is duplicated: a, b, c!",
        "Unique tile comet used in collection b is too rare!",
        "Unknown super tile creature_duck used in collection d!",
        "Wrong super tile unlock type for wine_estate used in collection e!",
        "Unknown life summer_palace used in collection f!",
        "Wrong life unlock type for creature_cow used in collection g!",
    ]);

    [Fact]
    public void The_simple_gallery_has_no_collections_to_check() => Validate(advancedGallery: 0).ShouldBeEmpty();

    private static List<string?> Validate(int advancedGallery)
    {
        // The list is written to JSON here and once more inside the settings, because the
        // setting's value is a string that itself contains JSON. The rarities go the same way.
        string collections = Json.Write(new[]
        {
            Collection("a", CollectionRewardType.Super, "summer_palace", "mill"),
            Collection("b", CollectionRewardType.Super, "summer_palace", "keep", "comet"),
            Collection("c", CollectionRewardType.Super, "summer_palace", "mill"),
            Collection("d", CollectionRewardType.Super, "creature_duck"),
            Collection("e", CollectionRewardType.Super, "wine_estate"),
            Collection("f", CollectionRewardType.Life, "summer_palace"),
            Collection("g", CollectionRewardType.Life, "creature_cow"),
            Collection("h", CollectionRewardType.Life, "creature_duck"),
        });
        // Collection b uses both landmarks, but only comet is reported: rarity 3 is still allowed
        // and 4 is too rare.
        const string Rarities = """[{ "RarityType": 3, "UniqueTileIds": ["keep"] }, { "RarityType": 4, "UniqueTileIds": ["comet"] }]""";

        using var game = new TestGame();
        game.LoadGameScene(new StartConditions
        {
            Settings = $"""
                "advanced_gallery_enabled": {advancedGallery},
                "feature_collections_configs": {Json.Write(collections)},
                "items_rarity_config": {Json.Write(Rarities)}
                """,
        });
        return new CollectionValidation().Run().ConvertAll(result => result.Message);
    }

    private static CollectionConfigItem Collection(string id, CollectionRewardType type, string reward, params string[] landmarks) =>
        new() { UniqueId = id, RequiredUniqueIds = landmarks, Reward = new() { RewardType = type, RewardEntityId = reward } };
}
