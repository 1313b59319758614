/*
 * Checks how upgrade pickups appear, hide, pay and raise the level of a tile's cover, also when
 * the process is killed in between. Configure sets the manager to short intervals, by turns or by
 * time, and PlaceSolid then plays the turns that make a pickup due. Tests with a kill pause the
 * first game, copy its store with LeaveBehind and go on in a second game started from that copy.
 * The others stay in one game and step its clock.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SpecialTiles.HexUpgrades;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.SpecialTiles;

public sealed class HexUpgradeTests
{
    [Fact]
    public void An_upgrade_comes_in_its_turn_survives_a_kill_and_makes_its_tile_grow_once()
    {
        DirectoryInfo left;
        using (var first = new KillableGame())
        {
            Configure(first, UpgradeSpawnType.Turn);
            first.PlaceSolid(HexCoord.Zero, CoverTypes.Town);
            // With StartSpawnTurn at 1 and an interval of 2, one tile isn't enough. The second
            // tile makes the upgrade due, and the resumed game has to show it.
            first.Board.Pickups.ShouldBeEmpty();
            first.PlaceSolid(new HexCoord(1, 0), CoverTypes.Field);
            // The pause is the last thing the first game goes through before its store is copied,
            // so what the second game needs must be stored by then.
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame run = KillableGame.After(left);
        run.Game.Play(1);
        PickUp pickup = run.Board.Pickups.ShouldHaveSingleItem();
        run.Game.Tap(new Player(run.Game).PointOf(pickup.VisualRoot.Position));
        pickup.IsDestroyed.ShouldBeTrue();
        // A second interaction with the destroyed pickup must neither pay nor raise the level
        // again: the stars stay at 2 and the level at 1.
        pickup.Interact();
        run.Game.Play(1);

        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(2);
        run.Board.GetGameHex(HexCoord.Zero)!.Object.GetInChildren<Cover>()!.Level.ShouldBe(1);
        // The Town is upgraded already and the Field is no candidate, so no hex is left to choose.
        run.World.Require<HexUpgradeManager>().GetRandomHex().ShouldBeNull();
    }

    [Fact]
    public void An_upgraded_tile_keeps_its_level_beside_a_new_tile_also_after_a_kill()
    {
        DirectoryInfo left;
        using (var first = new KillableGame())
        {
            first.PlaceSolid(HexCoord.Zero, CoverTypes.Town);
            first.World.Require<HexUpgradeManager>().UpgradeAtGridPos(HexCoord.Zero);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame run = KillableGame.After(left);
        // The new neighbour makes the upgraded tile take part in another placement, which must not
        // set its level back to 0.
        run.PlaceSolid(new HexCoord(1, 0), CoverTypes.Field);
        run.Board.GetGameHex(HexCoord.Zero)!.HexCoverData!.Elements[0].Level.ShouldBe(1);
    }

    [Fact]
    public void A_timer_brings_upgrades_after_the_start_turn_and_they_leave_unpaid()
    {
        using var run = new KillableGame();
        Configure(run, UpgradeSpawnType.Timer).AutoHidePickUp = true;
        run.PlaceSolid(HexCoord.Zero, CoverTypes.Town);
        // Eight steps of 0.25 make 2 seconds, twice the spawn interval, yet nothing comes because
        // just one tile has been placed.
        run.Game.Step(8, seconds: 0.25f);
        run.Board.Pickups.ShouldBeEmpty();

        run.PlaceSolid(new HexCoord(1, 0), CoverTypes.Field);
        run.Game.StepUntil(() => run.Board.Pickups.Any(), seconds: 0.25f);
        run.Game.StepUntil(() => !run.Board.Pickups.Any(), seconds: 0.25f);

        // The same two tiles give no stars without a tap, so the 2 stars in the first test come
        // from the upgrade.
        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(0);
        run.Board.GetGameHex(HexCoord.Zero)!.HexCoverData!.Elements[0].Level.ShouldBe(0);
    }

    [Fact]
    public void An_upgrade_that_hides_by_turns_stays_for_five_after_the_first()
    {
        using var run = new KillableGame();
        Configure(run, UpgradeSpawnType.Turn).AutoHidePickUp = true;
        run.PlaceSolid(HexCoord.Zero, CoverTypes.Town);
        // The upgrade is due with the tile at q = 1. Those at q = 2 to 6 are the five turns it
        // stays, and the one at q = 7 takes it away. Neighbours alternate between Water and Field.
        for (int q = 1; q <= 6; q++)
            run.PlaceSolid(new HexCoord(q, 0), q % 2 == 0 ? CoverTypes.Field : CoverTypes.Water);
        run.Game.Step(24, seconds: 0.25f);
        run.Board.Pickups.ShouldHaveSingleItem();

        run.PlaceSolid(new HexCoord(7, 0), CoverTypes.Water);
        run.Game.Step(24, seconds: 0.25f);
        run.Board.Pickups.ShouldBeEmpty();
    }

    /// <summary>Lets upgrades come every second turn, or every second.</summary>
    private static HexUpgradeManagerConfig Configure(KillableGame run, UpgradeSpawnType type)
    {
        HexUpgradeManager upgrades = run.World.Require<HexUpgradeManager>();
        HexUpgradeManagerConfig config = upgrades.Config;
        // The manager is off while its values change and is switched on afterwards, so that it
        // starts with the new ones.
        upgrades.SetEnable(false, devLockState: false);
        config.SpawnType = type;
        config.StartSpawnTurn = 1;
        config.PickUpSpawnTurnsInterval = 2;
        config.PickUpSpawnInterval = 1;
        upgrades.SetEnable(true, devLockState: false);
        // This is the manager's own config object, so callers can still set AutoHidePickUp on it
        // after the manager is on again.
        return config;
    }
}
