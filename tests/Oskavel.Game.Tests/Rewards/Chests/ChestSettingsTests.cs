/*
 * Checks how chest settings are read and turned into choices: weighted draws, links between
 * presets, remote texts with the authored config as fallback, and the strategy for each placement.
 * Load starts the game scene with the given settings and only then hands out the
 * ChestManagerConfig, whose getters prefer the remote texts. Pure data, such as a ChestData, is
 * read straight from JSON without a scene.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Rewards.Chests.Strategies;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ChestSettingsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_preset_is_drawn_by_weight_and_the_first_entry_with_its_key_is_returned()
    {
        // The weights add up to 4, of which the two 'a' entries hold 1 + 2 = 3, so about 750 of
        // 1000 draws are expected. The range leaves about five standard deviations on either side.
        ChestData chest = Json.Read<ChestData>("{Presets: [{Key: 'never'}, {Key: 'a', Weight: 1}, {Key: 'b', Weight: 1}, {Key: 'a', Weight: 2}]}")!;

        PresetEntry?[] drawn = [.. Enumerable.Range(0, 1000).Select(_ => chest.GetPresetEntryByWeight())];

        // A draw of the last entry also returns Presets[1], the first with key 'a'. The entry
        // without a weight is not drawn.
        drawn.Distinct().ShouldBe([chest.Presets[1], chest.Presets[2]], ignoreOrder: true);
        drawn.Count(entry => entry!.Key == "a").ShouldBeInRange(680, 820);
        // With no weight at all there is nothing to draw, and the answer is null.
        new ChestData { Presets = [chest.Presets[0]] }.GetPresetEntryByWeight().ShouldBeNull();
    }

    [Fact]
    public void Links_are_followed_in_order_but_not_in_a_circle()
    {
        ChestManagerConfig config = Load("""
            "presets_configs": "[
                {Key: 'p', LinkedPresets: ['q', 'gone', 'r'], Items: [{Type: 'Content', Key: 'p'}]},
                {Key: 'q', LinkedPresets: ['p', 'r'], Items: [{Type: 1, Key: 'q'}]},
                {Key: 'r', Items: [{Type: 'Content', Key: 'r'}]}]"
            """);

        // An item of p comes before its links. Then q gives its own item, is refused the way back
        // to p and adds r; 'gone' is skipped, and p's own link adds r again. Reaching r twice is
        // no circle, so it stays twice.
        config.GetExpandedPresetFromBase("p").Items.Cast<GameContentItem>().Select(item => item.Key).ShouldBe(["p", "q", "r", "r"]);
        _game.ExpectErrors("Cross reference between presets q and p!", "Preset gone not found!");
    }

    [Fact]
    public void Items_are_written_as_they_are_read()
    {
        const string Text = """{"Key":"p","LinkedPresets":[],"Items":[{"Type":"ResourceRandom","ResourceDatas":[{"ResourceType":"SkipTicket","CountRange":{"Min":1,"Max":2}}]},{"Type":"ContentBiomeRare","ContentType":"Life","BiomeType":"WildWest","RarityType":"Rare"}]}""";

        // The texts must match exactly, so property order and enum values written as names are
        // part of the check.
        Json.Write(Json.Read<Preset>(Text)).ShouldBe(Text);
    }

    [Theory]
    [InlineData("chests_configs", "[{", "chests_configs can't be read")]
    [InlineData("presets_configs", "[{Items: [{Type: 'content'}]}]", "ItemType 'content' cast to enum error")]
    [InlineData("presets_configs", "[{Items: [{Type: 7}]}]", "ItemType '7' is not supported.")]
    [InlineData("chests_placement_config", "{LevelChests", "chests_placement_config can't be read")]
    [InlineData("chests_compensation_config", "[1]", "chests_compensation_config can't be read")]
    public void An_unreadable_remote_text_is_logged_once_and_the_authored_value_holds(string key, string text, string error)
    {
        // An empty placement text counts as none and logs nothing; otherwise the single error
        // expected below would not be the only one.
        ChestManagerConfig config = Load($""" "chests_placement_config": "", "{key}": "{text}" """);

        // The second round shows that a text that failed is not read and logged again.
        for (int time = 0; time < 2; time++)
        {
            config.GetChests().ShouldBeSameAs(config.Chests);
            config.GetPresets().ShouldBeSameAs(config.Presets);
            config.GetPlacementConfig().ShouldBeSameAs(config.PlacementConfig);
            config.GetCompensationConfig().ShouldBeSameAs(config.CompensationConfig);
        }

        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain(error);
    }

    [Fact]
    public void Each_placement_chooses_by_its_own_part_of_the_context()
    {
        // RareX10 has a scripted chest and a special one for the same attempt, and the scripted
        // one wins. The first Main entry has no placements, so the search must go on to the
        // second.
        var resolver = new ChestStrategyResolver(Load("""
            "chests_placement_config": "{
                ShopRareX1: {DefaultChest: 'plain', HardcodedDrops: [{AttemptNumber: 0, Chest: 'first'}], SpecialOverride: {TriggerAttempt: 2, Chest: 'special'}},
                ShopRareX10: {HardcodedDrops: [{AttemptNumber: 2, Chest: 'scripted'}], SpecialOverride: {TriggerAttempt: 2, Chest: 'special'}},
                LevelChests: [{LevelType: 'Main'}, {LevelType: 'Main', LevelPlacements: [{LevelNumber: 12, Chest: 'twelve'}]}],
                BiomeChests: [{BiomeType: 'WildWest', Chest: 'west'}],
                GalleryChests: null}"
            """));
        var context = new PlacementContext(Attempt: 2, Level: 12, BiomeTypes.WildWest, LevelTypes.Main);

        // Attempt 0 is scripted, attempt 2 hits the special trigger, and 1 and 3 fall back to the
        // default chest.
        Enumerable.Range(0, 4).Select(attempt => Choose(ChestPlacement.RareX1, context with { Attempt = attempt }))
            .ShouldBe(["first", "plain", "special", "plain"]);
        // In enum order. A shop placement without settings gives an empty key, while a list that
        // is null or has no match gives null.
        Enum.GetValues<ChestPlacement>().Select(placement => Choose(placement, context)).ShouldBe(["", "", "special", "scripted", "twelve", "west", null]);
        Choose(ChestPlacement.Level, context with { LevelType = LevelTypes.Extra }).ShouldBeNull();

        string? Choose(ChestPlacement placement, PlacementContext of) => resolver.GetStrategy(placement)!.PrepareChest(of);
    }

    /// <summary>
    /// The text is the inside of a JSON object, name and value pairs without the outer braces.
    /// </summary>
    private ChestManagerConfig Load(string settings)
    {
        _game.LoadGameScene(new StartConditions { Settings = settings });
        return ConfigAssets.Get<ChestManagerConfig>();
    }
}
