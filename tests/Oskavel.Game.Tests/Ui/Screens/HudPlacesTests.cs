/*
 * Checks that the pieces of the play interface neither overlap nor leave the window, in six window
 * sizes and both skins. The tests bring up as many pieces as they can and then call
 * `CheckEveryWindow`, which compares the rectangles of the shown pieces with each other, with the
 * obstacles and with the window. Rectangles are measured in the units of the canvas, not in
 * pixels. The nested classes run the tests once for each skin.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.ComboMatching;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Ui.Screens;

public abstract class HudPlacesTests(UISetTypes skin) : FirstLevelFixture(StartConditions.InSkin(skin))
{
    /// <summary>Wide, small, upright, a tall phone, the same phone on its side, and a tablet.</summary>
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (800, 450), (720, 1280), (1080, 2400), (2400, 1080), (1024, 768)];

    /// <summary>The room that is set aside for features. A feature that brings its real piece removes its line.</summary>
    private static readonly HudPiece[] StandIns =
    [
        StandIn("Goals", HudPlaces.Left, 10, 200, 216),
        StandIn("Boosters", HudPlaces.Left, 20, 72, 72),
        StandIn("Offer", HudPlaces.Right, 10, 104, 120),
        StandIn("Second offer", HudPlaces.Right, 10, 104, 120),
        StandIn("Skills", HudPlaces.Bottom, 10, 344, 88),
    ];

    [Theory]
    [InlineData(LevelTypes.Main)]
    [InlineData(LevelTypes.Extra)]
    [InlineData(LevelTypes.Bonus)]
    [InlineData(LevelTypes.Predefined)]
    [InlineData(LevelTypes.Endless)]
    public void Nothing_overlaps_or_leaves_the_window(LevelTypes type)
    {
        // Borrows the generation rule of the running session, so that only the level type differs
        // between the cases.
        var setup = new SessionSetup { Id = 20, LevelType = type, GenerationRule = Session.GenerationRule, Tiles = 30, ScoreToWin = 100 };
        Manager.StartSession(setup, CancellationToken.None);
        World.Require<ComboMatchingManager>().SetEnable(true, devLockState: false);
        Game.Play(3);
        // Brings up the combo meter. It has to be enabled first, whatever the level type would do.
        World.Require<ComboMatchingManager>().CheckForCombo(4);
        Game.Play(1);
        // A piece that is missing overlaps nothing, so the test first makes sure that the meter is
        // there. The bag below is checked for the same reason.
        IsSeen("Combo meter").ShouldBeTrue();
        Session.SetResource(SessionResourceTypes.Keys, 3);
        GameModel.SetUnlock("PerkAddTileToHand", UnlockState.Unlocked, "Test");
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 2);
        IsSeen("Take the bag").ShouldBeTrue();
        GameModel.SetBoolParam(GameKeys.ControlsButtonsEnabled, true);
        World.Require<ConfirmUI>().VisualRoot.SetActive(true);
        World.Require<GameScreen>().Object.GetInChildren<OnScreenTextDisplayManager>()!.Show("A message", 0);
        CheckEveryWindow();

        foreach (HudPiece piece in StandIns)
            World.Require<GameScreen>().AddPiece(piece);
        CheckEveryWindow();
    }

    [Fact]
    public void The_counters_make_room_for_the_wallet_but_stay_when_the_pause_button_hides()
    {
        // The counter that has to move aside has a different name in each skin.
        string corner = skin == UISetTypes.Classic ? "Stars" : "Level progress";
        // Measured before the popup opens, to compare with the places afterwards.
        Rect stars = OnScreen(Game.FindNode(corner)), tiles = OnScreen(Game.FindNode("Tiles left"));
        // The popup exists only in this test, so its template must be registered before it can be
        // opened.
        Popups.RegisterPopup(new UITemplate<PayingPopup>());
        Popups.Open<PayingPopup>();
        Game.Play(1);
        IsSeen("Wallet").ShouldBeTrue();
        // The wallet pushes this counter away, while the tiles counter must keep its exact place.
        OnScreen(Game.FindNode(corner)).ShouldNotBe(stars);
        OnScreen(Game.FindNode("Tiles left")).ShouldBe(tiles);
        CheckEveryWindow();
    }

    [Fact]
    public void Pieces_follow_their_order_and_close_the_gap_of_a_hidden_one()
    {
        GameScreen screen = World.Require<GameScreen>();
        // The pieces are added from last to first, so the places below can only come from their
        // order numbers. `KeepsRoom` is set on the first one alone.
        UiNode last = screen.AddPiece(StandIn("Last", HudPlaces.Right, 30, 80, 80));
        UiNode middle = screen.AddPiece(StandIn("Middle", HudPlaces.Right, 20, 80, 80));
        UiNode first = screen.AddPiece(StandIn("First", HudPlaces.Right, 10, 80, 80) with { KeepsRoom = true });
        Game.Step();
        // Places are measured upwards, so an earlier piece has the greater Y. Neighbours stand 80
        // plus the gap apart.
        Vector2 second = middle.AnchoredPosition;
        (first.AnchoredPosition.Y - second.Y).ShouldBe(80 + HudLayout.Gap, 0.01);
        (second.Y - last.AnchoredPosition.Y).ShouldBe(80 + HudLayout.Gap, 0.01);

        // Both are hidden, but the first keeps its room. The last piece therefore moves up one
        // place, to where the middle one was, and not two.
        first.SetActive(false);
        middle.SetActive(false);
        Game.Play(1);
        Vector2.Distance(last.AnchoredPosition, second).ShouldBeLessThan(0.1f);
    }

    /// <summary>
    /// An image of fixed size, which is enough for the layout to place and for `Drawn` to measure.
    /// </summary>
    private static HudPiece StandIn(string name, HudPlaces place, int order, float width, float height) => new(place, order, NodeTemplate.Of(name, node =>
    {
        node.SizeDelta = new Vector2(width, height);
        return node.Add<Image>();
    }));

    private void CheckEveryWindow()
    {
        foreach ((int width, int height) in Windows)
        {
            // The layout gets three frames to adapt to the new size before anything is measured.
            Game.Runtime.Screen.Set(width, height);
            Game.Step(3);
            // The rectangle of the canvas in its own units, the same in which `OnScreen` gives the
            // pieces.
            Rect window = Game.FindNode("Tiles left").Canvas!.Node.Rect;
            (string Name, Rect Rect)[] pieces = [.. World.Require<HudLayout>().ShownPieces.Select(node => (node.Name, Drawn(node)))];
            (string Name, Rect Rect)[] obstacles =
            [
                .. World.FindAll<HudObstacle>(includeInactive: true)
                    .Where(obstacle => obstacle.KeepsRoom || (obstacle.Object.IsActive && obstacle.Object.GetInChildren<Graphic>() != null))
                    .Select(obstacle => (obstacle.Object.Name, OnScreen((UiNode)obstacle.Object))),
            ];
            // Guards the filter above: with an empty list the overlap check would pass without
            // having compared anything.
            obstacles.Length.ShouldBeGreaterThanOrEqualTo(2, "the hand's tray and the status bar");

            foreach ((int index, (string name, Rect rect)) in pieces.Index())
            {
                (window.Contains(rect.Min) && window.Contains(rect.Max)).ShouldBeTrue($"{name} leaves a window of {width}x{height}");
                // Skipping the pieces up to this one compares each pair once: with three pieces, 0
                // with 1 and 2, then 1 with 2. Obstacles are compared with pieces but not with one
                // another.
                foreach ((string otherName, Rect other) in pieces.Skip(index + 1).Concat(obstacles))
                    rect.Overlaps(other).ShouldBeFalse($"{name} overlaps {otherName} in a window of {width}x{height}");
            }
        }
    }

    /// <summary>The rectangle around all that a piece draws, which may be more than the size that it states.</summary>
    private static Rect Drawn(UiNode piece) => piece.GetAllInChildren<Graphic>()
        .Select(graphic => OnScreen((UiNode)graphic.Object))
        .Aggregate((a, b) => Rect.FromCorners(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max)));

    /// <summary>
    /// Goes through the node's own canvas, so rectangles are comparable only between nodes whose
    /// canvases share the same units.
    /// </summary>
    private static Rect OnScreen(UiNode node) => node.Canvas!.Node.RectOf(node);

    /// <summary>
    /// A popup that keeps the status bar and pays with soft coins, which is what makes the wallet
    /// appear beside the counters.
    /// </summary>
    private sealed class PayingPopup : Popup
    {
        protected override bool KeepsStatusBar => true;

        protected override GameResourceTypes? PaysWith => GameResourceTypes.Soft;

        protected override void Build(UiNode root) => AddCard(root, "Pay");
    }

    public sealed class Classic() : HudPlacesTests(UISetTypes.Classic);

    public sealed class Contemporary() : HudPlacesTests(UISetTypes.Contemporary);
}
