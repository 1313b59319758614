/*
 * Follows a tile that has been put on the board but not yet confirmed, and the bar with which the
 * player places it or takes it back. Put creates the pending tile through the game manager, taps
 * go to the buttons by name, and the session's turn counter tells whether a tile was really
 * placed. Super tiles come from MakeSuperPart and pass through the bar's states from choosing a
 * blueprint to placing. The remaining tests cover locks from the tutorial, the place of the
 * buttons in wide windows and the moment a level is won.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class ConfirmBarTests : FirstLevelFixture
{
    private TilesHand Hand => World.Require<TilesHand>();

    [Fact]
    public void A_tile_is_taken_back_or_placed_once_however_fast_somebody_taps()
    {
        IsSeen("Place tile").ShouldBeFalse();
        Put(Hand.GetCurrentTile()!);
        // An ordinary tile has no blueprints, so this button must stay away although the bar is
        // open.
        IsSeen("Choose blueprint").ShouldBeFalse();
        Game.Tap("Take back");
        IsSeen("Place tile").ShouldBeFalse();
        Session.Turn.Value.ShouldBe(0);

        Put(Hand.GetCurrentTile()!);
        // Taps again and again over ten frames, while the bar may still be closing. Exactly one of
        // them may count, or the turn would go past 1.
        Hammer("Place tile", frames: 10);
        IsSeen("Place tile").ShouldBeFalse();
        Session.Turn.Value.ShouldBe(1);
        Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(34);
    }

    [Fact]
    public void A_tutorial_can_lock_the_buttons_or_hide_the_bar()
    {
        TutorialController tutorial = World.Require<TutorialController>();
        Put(Hand.GetCurrentTile()!);
        // The two locks are separate. With both set, neither tap has any effect and the tile stays
        // pending; further down only the one for confirming is lifted, and that is enough to place
        // it.
        tutorial.SetCancelButtonDisabled(true);
        tutorial.SetCancelConfirmDisabled(true);
        Game.Tap("Take back");
        Game.Tap("Place tile");
        IsSeen("Place tile").ShouldBeTrue();
        Session.Turn.Value.ShouldBe(0);

        World.Require<UIManager>().SetConfirmUiVisible(false);
        IsSeen("Place tile").ShouldBeFalse();
        World.Require<UIManager>().SetConfirmUiVisible(true);
        tutorial.SetCancelConfirmDisabled(false);
        Game.Tap("Place tile");
        Session.Turn.Value.ShouldBe(1);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1280, 800)]
    [InlineData(1024, 768)]
    public void In_a_wide_window_the_buttons_stay_at_the_lower_edge_off_the_board(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Put(Hand.GetCurrentTile()!);
        // Measures the upper edge of the button, which in a window 720 high has to lie below 144.
        TestGame.PointOn(Game.FindNode("Place tile"), y: 1).Y.ShouldBeLessThan(height * 0.2f);
    }

    /// <summary>
    /// With a single option there is nothing to choose, so the bar goes straight to placing and
    /// offers no way back to the choice. With two it opens the selection first.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void For_a_super_tile_a_blueprint_is_chosen_first(int options, bool canChooseAgain)
    {
        ConfirmUI bar = World.Require<ConfirmUI>();
        HexCoverData tile = MakeSuperPart(options);
        // The tile goes to the head of the hand so that it is the current one when it is put on
        // the board.
        Hand.AddTileToHead(tile);
        Put(tile);
        if (canChooseAgain)
            bar.State.Value.ShouldBe(ConfirmUI.States.SuperTileSelection);
        bar.HideSelectionPanel();
        bar.State.Value.ShouldBe(ConfirmUI.States.SuperTilePlacing);
        IsSeen("Choose blueprint").ShouldBe(canChooseAgain);

        // No blueprint fits, so nothing can be placed.
        Game.Tap("Place tile");
        Session.Turn.Value.ShouldBe(0);
        Game.Tap("Take back");
        bar.State.Value.ShouldBe(ConfirmUI.States.Default);
    }

    /// <summary>
    /// Winning does not hide the bar at once: one frame later the button can still be seen and
    /// tapped, but the tap must not place the tile any more.
    /// </summary>
    [Fact]
    public void The_buttons_shrink_away_when_the_level_is_won_beside_a_pending_tile()
    {
        Put(Hand.GetCurrentTile()!);
        Session.SetComplete(isWin: true);
        Game.Step();
        IsSeen("Place tile").ShouldBeTrue();
        Game.Tap("Place tile");
        Game.Play(1);
        (IsSeen("Place tile"), Session.Turn.Value).ShouldBe((false, 0));
    }

    [Fact]
    public void The_buttons_stay_as_they_are_while_a_super_tile_moves_to_another_slot()
    {
        HexCoverData tile = MakeSuperPart(2);
        Hand.AddTileToHead(tile);
        Put(tile);
        // Lets the buttons finish growing, so that the edge is measured at rest. Cancelling and
        // putting the tile down again must then leave it exactly there, without a new animation.
        Game.Play(1);
        Vector2 edge = TestGame.PointOn(Game.FindNode("Take back"), y: 1);

        Manager.CancelGameHexManipulation();
        Put(tile);
        TestGame.PointOn(Game.FindNode("Take back"), y: 1).ShouldBe(edge);
    }

    /// <summary>
    /// Copies biome, shape and elements from the current tile, which must exist, and gives the copy
    /// as many options as asked for, named by their index.
    /// </summary>
    private HexCoverData MakeSuperPart(int options)
    {
        HexCoverData common = Hand.GetCurrentTile()!;
        var tile = new HexCoverData(common.Biome, CoverRarityTypes.SuperPart, common.Shape, common.Elements);
        tile.CreateSuperTile(Enumerable.Range(0, options).Select(i => new SuperTileSelectionOption { Name = $"{i}" }));
        return tile;
    }

    /// <summary>
    /// Fails at once if the board refuses the tile, and then gives the bar two frames to react.
    /// </summary>
    private void Put(HexCoverData tile)
    {
        Manager.CreateHex(Vector3.Zero, tile, sextantRotation: 0, isMoving: false).ShouldBeTrue();
        Game.Step(2);
    }
}
