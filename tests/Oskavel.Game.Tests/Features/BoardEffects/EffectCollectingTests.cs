/*
 * Checks what a placed tile collects from the effects beneath it, and what happens to effects that
 * a tile brings along as its scheme. Most tests lay effects, place a first tile at Start, then
 * either Place another for good or Put it as pending, to be applied or cancelled through the
 * manager. Previews are read while the tile is pending, and payments after it is applied. Some
 * rewards arrive later, so those tests let game time pass before they look.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class EffectCollectingTests : EffectRulesFixture
{
    [Fact]
    public void Stars_under_a_pending_tile_are_previewed_once_and_paid_when_it_is_placed()
    {
        Lay(new Hex(At(1), new ScoreAddEffect(5)));
        Place(Start);
        Put(At(1));
        // Taking the tile back must return the cell to Normal; otherwise the second preview would
        // not start afresh.
        Site.Manager.CancelGameHexManipulation();
        Model.GetHex(At(1))!.State.Value.ShouldBe(Hex.States.Normal);

        Put(At(1));
        Model.GetHex(At(1))!.State.Value.ShouldBe(Hex.States.Collecting);
        // 5 from the effect and 1 from the side that matches the tile at Start.
        Site.Session.CurrentReward.Value.ShouldBe(5 + 1);
        Site.Manager.ApplyGameHexManipulation();

        Site.Stars.ShouldBe(5 + 1);
        Model.Hexes.Count.ShouldBe(0);
    }

    [Fact]
    public void Multipliers_come_first_and_multiply_the_rewards_and_the_matching_sides()
    {
        // The multipliers stand behind other effects on purpose: 3 * 2 = 6 must apply to all of
        // them, wherever they are in the list.
        Lay(new Hex(At(1), new TilesAddEffect(2), new MultiplyAllEffect(3), new SoftAddEffect(10), new MultiplyAllEffect(2), new HardAddEffect(1)));
        Place(Start);
        (int tiles, int coins, int gems) = (Site.Tiles, Wallet(GameResourceTypes.Soft), Wallet(GameResourceTypes.HardCurrency));

        Put(At(1));
        // One matching side times 6.
        Site.Session.CurrentReward.Value.ShouldBe(6);
        Site.Manager.ApplyGameHexManipulation();

        Site.Stars.ShouldBe(6);
        // One tile is spent and 2 * 6 = 12 are gained.
        Site.Tiles.ShouldBe(tiles - 1 + 12);
        // Coins and gems are read only after some time, as 10 * 6 = 60 and 1 * 6 = 6 on top of the
        // earlier balance.
        Pass(8);
        (Wallet(GameResourceTypes.Soft) - coins, Wallet(GameResourceTypes.HardCurrency) - gems).ShouldBe((60, 6));
    }

    [Theory]
    [InlineData(CoverRarityTypes.Common, false, "Town:4,Forest:2")]
    [InlineData(CoverRarityTypes.Common, true, "Town:4,Forest:2")]
    [InlineData(CoverRarityTypes.Unique, false, "Town:6")]
    public void Copies_of_the_placed_tile_come_first_in_the_hand(CoverRarityTypes rarity, bool isSilent, string expected)
    {
        Site.Manager.SilentResourcesCollect = isSilent;
        Lay(new Hex(Start, new TileCopyEffect(2)));
        HexCoverData placed = EmptyBoardFixture.Tile(rarity, (CoverTypes.Town, 4), (CoverTypes.Forest, 2));

        Place(Start, placed);
        // Copies count as part of the hand only once they have landed.
        Game.StepUntil(() => Site.Manager.TilesFlyingToHead.Count == 0, seconds: 0.1f);

        Site.Hand.Tiles.Take(2).Select(tile => tile.ToString()).ShouldBe([expected, expected]);
        // A copy has the same sides but must have an id of its own, different from the placed tile
        // too.
        Site.Hand.Tiles.Append(placed).Select(tile => tile.UniqId).ShouldBeUnique();
    }

    [Fact]
    public void Tiles_of_a_cover_that_the_last_tile_collects_keep_the_level_going()
    {
        Lay(new Hex(Start, new CoverTypeAddEffect(2, CoverTypes.Forest)));
        // Adding 1 minus the present count leaves exactly one tile, so placing it brings the count
        // to 0 before the effect adds 2.
        Site.Session.ChangeResource(SessionResourceTypes.Tiles, 1 - Site.Tiles);
        Site.Hand.ClearAll();

        Place(Start);
        Pass(3);

        Site.Tiles.ShouldBe(2);
        Site.Hand.Tiles.Select(tile => tile.ToString()).ShouldBe(["Forest:6", "Forest:6"]);
        Site.Manager.CreateHex(At(1).WorldPosition(), Site.Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
    }

    [Fact]
    public void A_scheme_turns_with_its_tile_and_leaves_nothing_when_the_tile_is_taken_back()
    {
        Put(Start, Carrying(new Hex(At(1), new TilesAddEffect(1))));
        Model.Hexes.Keys.ShouldBe([At(1)]);

        Site.Manager.SetCurrentTileSextantRotation(1);
        // The scheme's cells are in the model while the tile is pending and turn around the tile's
        // own cell.
        Model.Hexes.Keys.ShouldBe([At(1).RotateAround(Start, 1)]);
        // The export leaves them out, so a pending tile's scheme does not get into a save.
        Board.ExportGridData().BoardEffectsData!.Hexes.ShouldBeEmpty();

        Site.Manager.CancelGameHexManipulation();
        Model.Hexes.Count.ShouldBe(0);
    }

    [Fact]
    public void A_scheme_pays_at_once_over_tiles_and_drops_copies_elsewhere()
    {
        Lay(new Hex(At(2), new TilesAddEffect(3)));
        Place(Start);
        // Scheme cells are counted from the tile. With the tile on At(1), the three fall on Start,
        // At(2) and At(1, 1): an occupied cell, one with an effect, and an empty one.
        HexCoverData tile = Carrying(
            new Hex(At(-1), new ScoreAddEffect(2), new MultiplyAllEffect(2)), new Hex(At(1), new TilesAddEffect(1)), new Hex(At(0, 1), new LockWithTurnsEffect()));

        Put(At(1), tile);
        Model.GetHex(Start)!.State.Value.ShouldBe(Hex.States.OnTop);
        Site.Manager.ApplyGameHexManipulation();

        // The scheme cell over Start pays at once: 2 stars doubled, plus one matching side
        // doubled, is 6. The one over At(2) merges instead, 3 + 1 = 4.
        Site.Stars.ShouldBe(2 * 2 + 1 * 2);
        (EffectsAt(Start), EffectsAt(At(2))).ShouldBe((null, "TilesAdd 4"));
        Board.CheckBound(At(1, 1)).ShouldBeFalse();
        // The tile's own scheme is unchanged after it has been paid out.
        tile.BoardEffectsScheme!.EffectHexes[0].ToString().ShouldBe("ScoreAdd 2, MultiplyAll 2");
    }

    /// <summary>
    /// A fifth of 200 tiles is 40; the range of 20 to 60 leaves room for chance, while off must
    /// give exactly 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 20, 60)]
    public void With_their_setting_on_about_every_fifth_tile_carries_a_scheme(bool isOn, int least, int most)
    {
        Manager.Config.EnableTileSchemes = isOn;
        HexCoverData[] tiles = [.. Enumerable.Range(0, 200).Select(_ => Field())];

        foreach (HexCoverData tile in tiles)
            Site.Hand.AddTileToTail(tile);

        tiles.Count(tile => tile.BoardEffectsScheme != null).ShouldBeInRange(least, most);
    }

    private static int Wallet(GameResourceTypes currency) => GameModel.GetGameResourceParam(currency, 0).Value;

    private static HexCoverData Carrying(params Hex[] scheme)
    {
        HexCoverData tile = Field();
        tile.AddBoardEffects(scheme);
        return tile;
    }
}
