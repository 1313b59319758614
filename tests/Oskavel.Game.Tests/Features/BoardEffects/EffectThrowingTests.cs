/*
 * Checks how effects are thrown over the board: by landmarks, finished super tiles, a booster, and
 * direct calls to the controller. A throw takes time, so the tests start one, let it fly with
 * Pass, and only then read the model for what landed and where. Target cells are chosen at random,
 * which is why the assertions compare distances, counts or sorted texts rather than fixed cells.
 * The scattering test asks ThrowingTargets directly and needs no flight.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class EffectThrowingTests() : EffectRulesFixture(""" "game_feature_bonuses_enabled": 1 """)
{
    private const string Lamp = "landmark_wishing_lamp";

    /// <summary>
    /// Read through the current site's manager each time, so after Resume it comes from the new
    /// game.
    /// </summary>
    private ThrowingSettings Settings => Manager.Config.ThrowingConfig.GetSettings();

    /// <summary>
    /// Both landmarks must have a throwing entry, so the castle's 0 is not the result of a missing
    /// one.
    /// </summary>
    [Theory]
    [InlineData(Lamp, BiomeTypes.MiddleEast, 3)]
    [InlineData("landmark_castle", BiomeTypes.Standard, 0)]
    public void A_landmark_throws_its_own_effects_into_the_rings_around_it(string key, BiomeTypes biome, int count)
    {
        Settings.GetThrowingPredefinedUniqItem(key).ShouldNotBeNull();

        Place(Start, Site.World.Require<UniqueTilesManager>().GetUniqueCoverData(key, biome));
        // The effects are still in the air right after the placement; two seconds later they have
        // landed.
        Model.Hexes.Count.ShouldBe(0);
        Pass(2);

        Model.Hexes.Count.ShouldBe(count);
        Model.Hexes.Keys.ShouldAllBe(place => HexCoord.Distance(place, Start) == 2 || HexCoord.Distance(place, Start) == 3);
    }

    [Fact]
    public void The_offer_of_a_landmark_shows_what_it_throws()
    {
        var offer = new UniqueTilesUnlockPopupArgs { UnlockKey = Lamp, Name = Lamp, BiomeType = BiomeTypes.MiddleEast, CoverTypes = CoverTypes.Sand };

        Site.World.Require<PopupManager>().OpenWithDataAndResult<UniqueTilesUnlockPopup, UniqueTilesUnlockPopupArgs, bool>(offer);
        Pass(1);

        Game.Find("ScoreAdd").GetInChildren<Label>()!.Text.ShouldBe("+10");
    }

    [Theory]
    [InlineData(SuperThrowingModes.SizeBased, "ScoreAdd 7|TilesAdd 3")]
    [InlineData(SuperThrowingModes.Predefined, "HardAdd 1|MultiplyAll 3|ScoreAdd 10|ScoreAdd 5")]
    public void A_finished_super_tile_throws_by_the_mode(SuperThrowingModes mode, string expected)
    {
        Settings.SuperThrowMode = mode;
        // Gives the observatory's entry the id of the windmill, so that the Predefined mode has an
        // entry to match.
        Settings.GetThrowingPredefinesSuperItem("observatory")!.Id = BuildingSite.Windmill;

        Site.Fill(Site.Found(Start));
        Site.AwaitPayments();
        Pass(2);

        // The landing cells vary, so the texts are sorted first. Ordinal order puts "ScoreAdd 10"
        // before "ScoreAdd 5", since '1' comes before '5'.
        string.Join('|', Model.Hexes.Values.Select(hex => hex.ToString()).Order(StringComparer.Ordinal)).ShouldBe(expected);
        Model.Hexes.Keys.ShouldAllBe(place => !Board.IsGameHexExists(place));
    }

    [Fact]
    public void The_booster_throws_for_a_tile_that_has_only_its_cover()
    {
        var bonuses = Site.World.Require<BonusManager>();
        bonuses.Use(bonuses.Config.GetBonusByType(BonusTypes.SolidTilePlaceModificatorBooster, CoverTypes.Forest)!, withUse: true);

        // Five forest pieces and one of town do not count as a solid tile, nor does the field
        // after it as forest. Only the third tile throws, hence one effect in the end.
        Place(Start, EmptyBoardFixture.Tile((CoverTypes.Forest, 5), (CoverTypes.Town, 1)));
        Place(At(1), Field());
        Place(At(2), EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        Pass(2);

        Model.Hexes.Count.ShouldBe(1);
    }

    [Fact]
    public void Scattering_moves_outwards_when_the_first_rings_are_full_and_a_shape_stays_whole()
    {
        // Rings 2 and 3 have 12 + 18 = 30 cells, and Skip(1) leaves just one of ring 2 free. The
        // first of three positions is therefore at distance 2, and the others have to go to ring
        // 4.
        Lay([.. HexCoord.SingleRing(Start, 2).Concat(HexCoord.SingleRing(Start, 3)).Skip(1).Select(place => new Hex(place, new TilesAddEffect(1)))]);
        var targets = new ThrowingTargets(Board, Settings, Board.IsAnyHexExists);

        targets.GetRandomThrowingPositions(Start, 3).Select(place => HexCoord.Distance(place, Start)).ShouldBe([2, 4, 4]);
        // The place of the shape is not fixed, so only the offset between its two cells is
        // compared, turned by one sextant.
        List<HexCoord> shape = targets.GetLockedThrowingPositions(Start, [new Hex(Start), new Hex(At(2))], sextantRotation: 1);
        (shape[1] - shape[0]).ShouldBe(At(2).RotateAround(Start, 1));
        shape.ShouldAllBe(place => !Board.IsAnyHexExists(place));
    }

    [Fact]
    public void A_second_effect_lands_beside_the_first_and_a_thrown_lock_takes_the_slot()
    {
        Place(Start);

        // Both throws aim at the same cell. The first takes it, at distance 0, and the second has
        // to settle on a neighbour, at distance 1.
        Controller.ThrowEffect(new LockWithTurnsEffect(), Start, At(1));
        Controller.ThrowEffect(new LockWithTurnsEffect(), Start, At(1));
        Pass(2);

        Model.Hexes.Keys.Select(place => HexCoord.Distance(place, At(1))).ShouldBe([0, 1]);
        Model.Hexes.Keys.ShouldAllBe(place => !Board.CheckBound(place));
    }

    [Fact]
    public void Flying_effects_survive_a_kill_but_never_land_in_another_level()
    {
        Place(Start);
        Controller.ThrowHexes(Start, [new Hex(Start, new ScoreAddEffect(1), new TilesAddEffect(1))], "unique", lockScheme: false);

        // No time passes between the throw and the kill, so both effects are still flying. They
        // come from one hex but land on two cells.
        Resume();
        Model.Hexes.Count.ShouldBe(2);

        // A flight of 10 s is sure to outlast the restart, and the 11 s below are enough for it to
        // have landed if it had lived on.
        Settings.ThrowDurationRange = new Vec2(10, 10);
        Controller.ThrowEffect(new ScoreAddEffect(1), Start, At(1));
        Restart();
        Pass(11);
        Model.Hexes.Count.ShouldBe(0);
    }
}
