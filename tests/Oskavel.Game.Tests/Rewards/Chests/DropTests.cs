/*
 * Generates drops from small presets and checks which items come out, what replaces those the
 * player already owns, and what granting changes. Drop turns a list of items into a preset and
 * asks the manager's DropGenerator for a result; Describe shortens that to a line of names and
 * amounts. Generating alone unlocks nothing: ownership is set through GameModel, and only
 * RewardProcessor.ApplyRewards grants.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Rewards.Chests;

/// <summary>Only five landmarks are found in chests here, and the amount of a compensation tells which one was paid.</summary>
public sealed class DropTests : IDisposable
{
    /// <summary>
    /// A compensation of 1 stands for Common, 30 for Rare and 500 for the default. The castle alone
    /// has another UnlockType, and no draw below yields it.
    /// </summary>
    private const string Settings = """
        "unique_tiles_unlocks": "[
            {UnlockKey: 'landmark_carousel', UnlockType: 3}, {UnlockKey: 'landmark_glasshouse', UnlockType: 3}, {UnlockKey: 'landmark_castle', UnlockType: 1},
            {UnlockKey: 'landmark_fort', UnlockType: 3}, {UnlockKey: 'landmark_canyon_railway', UnlockType: 3}, {UnlockKey: 'landmark_rock_temple', UnlockType: 3}]",
        "chests_compensation_config": "{
            Compensations: [
                {CompensatedItem: {ContentType: 'Unique', RarityType: 'Common'}, CompensationItems: [{CountRange: {Min: 1, Max: 1}}]},
                {CompensatedItem: {ContentType: 'Unique', RarityType: 'Rare'}, CompensationItems: [{CountRange: {Min: 30, Max: 30}}]}],
            DefaultCompensation: [{CountRange: {Min: 500, Max: 500}}]}"
        """;

    /// <summary>
    /// No ContentType is named in these items, and the draws give landmarks, which are of the type
    /// Unique.
    /// </summary>
    private const string EpicItem = "{Type: 'ContentRare', RarityType: 'Epic'}";
    private const string WestRareItem = "{Type: 'ContentBiomeRare', BiomeType: 'WildWest', RarityType: 'Rare'}";
    private const string StandardItem = "{Type: 'ContentBiome', BiomeType: 'Standard'}";
    private const string FortItem = "{Type: 'Content', Key: 'landmark_fort'}";

    private readonly TestGame _game = new();
    private readonly ChestManager _chests;

    /// <summary>
    /// xUnit builds a new instance for each test and each row of a theory, so unlocks and progress
    /// don't carry over between them.
    /// </summary>
    public DropTests() => _chests = _game.StartGame(new StartConditions { Settings = Settings }).Require<ChestManager>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An Epic draw falls to lower rarities as landmarks run out: with four owned it gives the
    /// Common carousel, with all five the Common compensation of 1. A fixed key is not checked
    /// against the same drop, hence fort twice, but an owned fort is replaced by the canyon railway
    /// and then by 30 coins. Entries that can't be resolved give nothing, and amounts of one
    /// resource add up: 3 + 4 = 7.
    /// </summary>
    [Fact]
    public void An_item_gives_what_the_player_lacks_then_less_and_at_last_coins()
    {
        (string Items, string Owned, string Expected)[] cases =
        [
            ($"{EpicItem}, {EpicItem}", "", "canyon_railway glasshouse"),
            (EpicItem, "canyon_railway glasshouse fort rock_temple", "carousel"),
            (EpicItem, "canyon_railway glasshouse fort rock_temple carousel", "1"),
            ($"{WestRareItem}, {WestRareItem}", "", "fort 1"),
            ($"{StandardItem}, {StandardItem}, {StandardItem}", "", "carousel glasshouse 500"),
            ($"{FortItem}, {FortItem}", "", "fort fort"),
            (FortItem, "fort", "canyon_railway"),
            (FortItem, "fort canyon_railway", "30"),
            ("{Type: 'Content', Key: 'landmark_castle'}", "carousel glasshouse", "500"),
            ("{Type: 'Content', Key: 'gone'}", "carousel glasshouse", "1"),
            ("null, {Type: 'ResourceRandom'}, {Type: 'ContentBiome', BiomeType: 99}, {Type: 'ContentRare', RarityType: 9}", "", ""),
            ("{Type: 'Resource', CountRange: {Min: 3, Max: 3}}, {Type: 'ResourceRandom', ResourceDatas: [{CountRange: {Min: 4, Max: 4}}]}", "", "7"),
        ];

        foreach ((string items, string owned, string expected) in cases)
        {
            SetUnlocks(owned, UnlockState.Unlocked);
            Describe(Drop(items)).ShouldBe(expected, $"{items} with {owned}");
            // Takes back what this case owned, as the cases share one game.
            SetUnlocks(owned, UnlockState.AvailableForAds);
        }
    }

    /// <summary>
    /// A newer biome is used up before an older one: at progress 5 the Rare fort comes before the
    /// glasshouse of the first biome. At progress 0 two landmarks are within reach, so the third
    /// item turns into 1 coin.
    /// </summary>
    [Theory]
    [InlineData(0, "glasshouse carousel 1")]
    [InlineData(5, "canyon_railway fort glasshouse")]
    [InlineData(10, "canyon_railway rock_temple fort")]
    public void A_shop_chest_gives_from_the_reached_biomes_the_latest_first(int progress, string expected)
    {
        GameModel.SetIntParam(GameKeys.Progress, progress);

        Describe(Drop($"{EpicItem}, {EpicItem}, {EpicItem}", ChestPlacement.RareX1)).ShouldBe(expected);
    }

    /// <summary>
    /// Unlike in the shop, rarity goes before biome here: at progress 5 the second item is the
    /// glasshouse, not the fort.
    /// </summary>
    [Theory]
    [InlineData(0, "glasshouse carousel")]
    [InlineData(5, "canyon_railway glasshouse")]
    public void A_level_chest_gives_from_the_reached_biomes_in_their_order(int progress, string expected)
    {
        GameModel.SetIntParam(GameKeys.Progress, progress);

        Describe(Drop($"{EpicItem}, {EpicItem}", ChestPlacement.Level)).ShouldBe(expected);
    }

    [Fact]
    public void A_drop_is_sorted_and_all_of_it_is_granted()
    {
        // Listed in the reverse of the sorted order, as are the content items below, so a drop
        // left unsorted would fail.
        GameResourceTypes[] resources = [GameResourceTypes.HintBooster, GameResourceTypes.SkipTicket, GameResourceTypes.HardCurrency, GameResourceTypes.Soft];
        int[] before = [.. resources.Select(Owned)];
        // With two dollar signs, single braces are plain text and double ones insert a value; the
        // inner string has one dollar sign, so there it is the other way round.
        DropResult drop = Drop($$"""
            {{StandardItem}}, {{WestRareItem}}, {Type: 'ContentRare', ContentType: 'Life', RarityType: 'Special'},
            {Type: 'ContentRare', ContentType: 'Super', RarityType: 'Epic'},
            {{string.Join(", ", resources.Select(type => $"{{Type: 'Resource', ResourceType: '{type}', CountRange: {{Min: 2, Max: 2}}}}"))}}
            """);

        drop.Sort();
        _chests.RewardProcessor.ApplyRewards(drop, ChestPlacement.Level);

        // The rarity shown is that of the item found, not the one asked for: the Epic request for
        // a Super ends at a Rare one.
        drop.ToDebugString().ShouldBe("""
            Resources: Soft: 2, HardCurrency: 2, SkipTicket: 2, HintBooster: 2
            Content:
            [Super, Rare] → mountain_abbey
            [Life, Special] → creature_cow
            [Unique, Rare] → landmark_fort
            [Unique, Common] → landmark_carousel
            """);
        drop.Content.Values.SelectMany(ids => ids).ShouldAllBe(id => GameModel.GetUnlock(id).Value == UnlockState.Unlocked);
        // The counter takes in all four items, the creature and the great building too, not just
        // the landmarks.
        GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value.ShouldBe(4);
        resources.Select(Owned).ShouldBe(before.Select(amount => amount + 2));

        static int Owned(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;
    }

    /// <summary>
    /// Takes names without their prefix, separated by spaces. An empty text changes nothing.
    /// </summary>
    private static void SetUnlocks(string landmarks, UnlockState state)
    {
        foreach (string name in landmarks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            GameModel.SetUnlock($"landmark_{name}", state, "");
    }

    /// <summary>
    /// Content comes first and amounts last, so "fort 1" means a landmark and one coin. The kind of
    /// resource is not shown.
    /// </summary>
    private static string Describe(DropResult drop) => string.Join(
        ' ', drop.Content.Values.SelectMany(ids => ids).Select(id => id.Replace("landmark_", "")).Concat(drop.Resources.Values.Select(amount => $"{amount}")));

    /// <summary>
    /// Gallery is the default because it is not held to the reached biomes: the first test gets
    /// WildWest landmarks without setting any progress.
    /// </summary>
    private DropResult Drop(string items, ChestPlacement placement = ChestPlacement.Gallery) =>
        _chests.DropGenerator.GenerateDrop(Json.Read<Preset>($"{{Items: [{items}]}}")!, placement);
}
