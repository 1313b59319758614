/*
 * Checks the order in which unique tiles are offered and how remote settings shape it. A container
 * built by Of picks a cover of the level in turn, then a tile of that cover with an accepted
 * rarity, and then asks the unlock rules. Turn counters and unlock states live outside the
 * container, in the preferences and the game model, so a later container sees what an earlier one
 * left behind.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Features.UniqueTiles.Landmarks;

/// <summary>The first level has fields and forests, in that order.</summary>
public sealed class UniqueTilesContainerTests() : FirstLevelFixture("""
    "items_rarity_config": "[{'RarityType': 2, 'UniqueTileIds': ['rare', 'twice']}, {'RarityType': 3, 'UniqueTileIds': ['twice'], 'LifeIds': ['owl'], 'LifeUnlockReward': 9}]",
    "unique_tiles_unlocks": "[{'UnlockKey': 'late', 'UnlockType': 1}, {'UnlockKey': ' late ', 'UnlockType': 3, 'UnlockClassicMinimalLevel': 5}, {'UnlockKey': 'won', 'UnlockType': 1}]"
    """)
{
    private static readonly HashSet<RarityType> Common = [RarityType.Common];

    [Fact]
    public void Offers_take_turns_among_the_covers_of_the_level_and_among_their_tiles()
    {
        using UniqueTilesContainer container = Of(
            ("oak", CoverTypes.Forest), ("pier", CoverTypes.Water), ("rare", CoverTypes.Field), ("barn", CoverTypes.Field), ("elm", CoverTypes.Forest));

        // Fields and forests alternate, and oak and elm alternate within the forests. The pier is
        // left out because the level has no water, and "rare" because its rarity isn't accepted.
        // Three of the six offers went to forests, which is the stored count.
        Enumerable.Range(0, 6).Select(_ => container.GetNextUniqueTile(Common)!.UnlockKey).ShouldBe(["barn", "oak", "barn", "elm", "barn", "oak"]);
        Game.Runtime.Preferences.GetInt("Forest_CoverOfferKey").ShouldBe(3);
    }

    [Fact]
    public void A_tile_whose_state_changes_is_offered_again_only_by_the_next_container()
    {
        using UniqueTilesContainer first = Of(("barn", CoverTypes.Field), ("oak", CoverTypes.Forest));
        GameModel.SetUnlock("barn", UnlockState.AvailableForAds, "test");
        UniqueTilesContainer.UnlockUniqueTile("oak");

        // Both tiles left their first state, so this container has nothing more to offer, though
        // it still counts one locked and one unlocked.
        first.IsNextUniqueTileExists(Common).ShouldBeFalse();
        (first.LockedCount.Value, first.UnlockedCount.Value).ShouldBe((1, 1));

        using UniqueTilesContainer next = Of(("barn", CoverTypes.Field), ("oak", CoverTypes.Forest));
        next.GetUnlockForCoverType(CoverTypes.Forest, Common).ShouldBeNull();
        // Being available for ads doesn't count as unlocked, so a fresh container offers the barn
        // again, while the oak stays out.
        next.GetNextUniqueTile(Common)!.UnlockKey.ShouldBe("barn");
    }

    [Fact]
    public void The_cover_is_chosen_before_the_rules_are_asked()
    {
        using UniqueTilesContainer container = Of(("won", CoverTypes.Field), ("late", CoverTypes.Field), ("oak", CoverTypes.Forest));
        GameModel.SetIntParam(GameKeys.Progress, 4);
        container.IsNextUniqueTileExists(Common).ShouldBeTrue();
        // It is the fields' turn and their tiles are refused at progress 4, so the result is null
        // although the oak is free and the check above says that a tile exists. Callers have to
        // handle that null.
        container.GetNextUniqueTile(Common).ShouldBeNull();

        GameModel.SetIntParam(GameKeys.Progress, 5);
        // Progress 5 meets the minimal level of the second "late" entry, so its key is matched
        // without the spaces and it overrides the first.
        container.GetNextUniqueTile(Common)!.UnlockKey.ShouldBe("late");
    }

    [Fact]
    public void Remote_rarities_replace_the_authored_ones()
    {
        RarityManager rarities = World.Require<RarityManager>();

        // The key stands in both remote lists, and the later one decides.
        rarities.Config.GetUniqueTileRarity("twice").ShouldBe(RarityType.Epic);
        rarities.Config.GetUniqueTileRarity("landmark_lighthouse").ShouldBe(RarityType.Common);
        rarities.GetLifeUnlockReward("owl").ShouldBe(9);
        // "owl" is listed as a life and not as a tile, so asking for it as a tile gives the
        // fallback of 1.
        rarities.GetUniqueTileUnlockReward("owl").ShouldBe(1, "no item is common");
    }

    /// <summary>
    /// Uses the real rules and rarities of the running game, so the remote settings above apply;
    /// the caller disposes of the container.
    /// </summary>
    private UniqueTilesContainer Of(params (string Key, CoverTypes Cover)[] tiles) => new(
        tiles.Select(tile => new UniqueTile(tile.Key, tile.Key, 1) { CoverType = tile.Cover }),
        UniqueTileUnlockRules.GetUnlockConfigs(), Manager, World.Require<RarityManager>());
}
