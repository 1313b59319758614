/*
 * Checks where the pointers to things on the board are drawn: over a thing in view, or at the
 * window's edge towards one out of view, clear of the HUD and of each other. The constructor gives
 * the game's TargetsUI a PlacesLogic that follows _places, so adding a position there makes a Pin
 * and removing it takes the Pin away. The tests change the places, the camera, the window or the
 * HUD, let the pointers settle and compare rectangles in the coordinates of Screen. Pickups bring
 * pointers of a type of their own, which are tested through the board.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Tests.Ui.Framework.Targets;

public sealed class PointerTests : FirstLevelFixture
{
    /// <summary>
    /// Out of view until a test sends the camera there.
    /// </summary>
    private static readonly Vector3 FarLeft = new(-100, 0, 0);

    /// <summary>
    /// The logic follows changes at once: the tests read Pins right after an Add, without playing a
    /// frame.
    /// </summary>
    private readonly ReactiveList<Vector3> _places = new();
    private readonly TargetsUI _targets;
    private readonly PlacesLogic _logic;

    public PointerTests()
    {
        _targets = World.Require<TargetsUI>();
        _logic = new PlacesLogic(_places);
        _targets.AddLogicComponent(_logic);
    }

    private UiNode Screen => (UiNode)_targets.Object;

    /// <summary>
    /// Hidden pins are included. The tests rely on the order being that of _places when they take a
    /// pin by its index or pair the two lists.
    /// </summary>
    private Pin[] Pins => [.. World.FindAll<Pin>(includeInactive: true)];

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Pointers_to_far_things_point_their_way_inside_the_window_and_clear_of_the_hud(int width, int height)
    {
        // Steps of 15 degrees give 24 places all around the board.
        for (int degrees = 0; degrees < 360; degrees += 15)
            _places.Add(Vector3.Transform(FarLeft, Rotations.AboutY(degrees)));
        Game.Step();
        // The window changes and a HUD piece is added only after the pointers exist, so they must
        // give way to what comes later.
        Game.Runtime.Screen.Set(width, height);
        Game.Play(3);
        World.Require<HudLayout>().Add("Latecomer", HudPlaces.Left, 99, new Vector2(140)).Add<Image>();
        Game.Play(1);

        Rect[] hud = [.. World.Require<HudLayout>().ShownPieces.Select(piece => piece.Canvas!.Node.RectOf(piece))];
        foreach ((Pin pin, Vector3 place) in Pins.Zip(_places))
        {
            Rect look = Screen.RectOf(pin.VisualRoot);
            (Screen.Rect.Grow(0.1f).Contains(look.Min) && Screen.Rect.Grow(0.1f).Contains(look.Max)).ShouldBeTrue($"{look}");
            hud.ShouldNotContain(piece => piece.Overlaps(look));
            // The board's X and Z are compared with the window's X and Y. More than 0.3 allows an
            // angle of up to about 72 degrees, since a pin may be pushed aside by the HUD or by
            // its neighbours.
            Vector2.Dot(pin.Direction, Vector2.Normalize(new Vector2(place.X, place.Z))).ShouldBeGreaterThan(0.3f, $"towards {place}");
        }
    }

    [Fact]
    public void A_pointer_is_seen_whole_where_the_edge_of_the_window_cuts_its_thing()
    {
        Game.Runtime.Screen.Set(720, 1280);
        Game.Play(3);
        // Finds the point at board height that is seen 2% from the left edge, halfway up. A pin
        // centred there would be cut by the window.
        World.Require<CameraController>().GetCamera()!.ViewportRay(new Vector2(0.02f, 0.5f)).TryHitHeight(0, out Vector3 atEdge);
        _places.Add(atEdge);
        Game.Play(1);
        Screen.RectOf(Pins.Single().VisualRoot).X.ShouldBeGreaterThanOrEqualTo(Screen.Rect.X - 0.1f);
    }

    [Fact]
    public void Pointers_to_things_that_lie_the_same_way_stand_side_by_side()
    {
        // Zero comes twice, so two of the four pins would lie exactly on each other if nothing
        // moved them apart.
        foreach (float z in (float[])[0, 1, -1, 0])
            _places.Add(FarLeft with { Z = z });
        Game.Play(3);
        Vector2[] pins = [.. Pins.Select(pin => Screen.RectOf(pin.VisualRoot).Center)];
        for (int i = 0; i < pins.Length; i++)
        {
            for (int j = 0; j < i; j++)
                Vector2.Distance(pins[i], pins[j]).ShouldBeGreaterThan(72); // The width of a pin without its tip.
        }
    }

    [Fact]
    public void A_pointer_at_the_edge_leaves_the_pointer_over_a_near_thing_free()
    {
        _places.Add(FarLeft);
        Game.Play(3);
        Vector2 edge = MiddleOf(Pins[0]);
        // Moves a near place from x = -6 towards -0.1 in steps of 0.1 until its pin stands over
        // it, which gives a place in view that is close to the left edge.
        foreach (int step in Enumerable.Range(0, 60))
        {
            _places.Add(new Vector3(-6 + 0.1f * step, 0, -1.5f));
            Game.Play(1);
            Pin near = Pins[1];
            if (!near.IsOffScreen)
            {
                // First makes sure that the two did compete for the same spot. Without this the
                // next check could pass though no pin had to move.
                Vector2.Distance(edge, MiddleOf(near)).ShouldBeLessThan(72, "The pin at the edge was in its way.");
                Vector2.Distance(MiddleOf(Pins[0]), MiddleOf(near)).ShouldBeGreaterThan(72);
                return;
            }

            // Not yet in view: the place is taken out, so that Pins[1] is the new near pin in the
            // next round.
            _places.RemoveAt(1);
        }

        Assert.Fail("No place is in view.");

        Vector2 MiddleOf(Pin pin) => Screen.RectOf(pin.VisualRoot).Center;
    }

    [Fact]
    public void A_pointer_stands_on_a_thing_in_view_and_is_placed_again_only_when_the_view_changes()
    {
        var place = new Vector3(2, 0, 1);
        _places.Add(place);
        foreach (Vector3 pickup in (Vector3[])[Vector3.Zero, Vector3.UnitX, FarLeft]) // Only the far one shows its pointer.
            World.Require<GridBehaviour>().SpawnScorePickUp(pickup, CoverTypes.Forest, 1, 0, exactLocation: true);
        Game.Play(3);
        // Counted once the view is at rest. During the next sixty frames the logic must not be
        // asked for a position again, and no memory may be taken.
        int placed = _logic.Placings;
        Game.MemoryTaken(frames: 60).ShouldBe(0);
        _logic.Placings.ShouldBe(placed);

        CameraController camera = World.Require<CameraController>();
        // Goes to the end of the range that is further off, so the view surely changes: from 0.7
        // to 0, from 0.3 to 1.
        camera.SetZoom(camera.Zoom.Value > 0.5f ? 0 : 1);
        Game.Step(5);
        Vector3 seen = camera.GetCamera()!.WorldToViewport(place);
        Pin pin = Pins.Single();
        // The viewport runs from 0 to 1, while the pin's position counts from the middle of the
        // window: 0.75 across a width of 1280 is 0.25 * 1280 = 320.
        Vector2.Distance(((UiNode)pin.Object).AnchoredPosition, (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * Screen.Size).ShouldBeLessThan(0.1f);
        pin.IsOffScreen.ShouldBeFalse();
        pin.Direction.Y.ShouldBe(-1, 0.001f);
    }

    [Fact]
    public void No_pointer_at_the_edge_flashes_while_the_view_goes_to_its_thing()
    {
        _places.Add(FarLeft);
        Game.Play(3);
        Pins.Single().IsOffScreen.ShouldBeTrue();

        Manager.SetFocusPosition(FarLeft);
        // Two frames after the order to move, the pin must already count as standing on its thing
        // and not wait at the edge for the view to arrive.
        Game.Step(2);
        Pins.Single().IsOffScreen.ShouldBeFalse();
    }

    [Fact]
    public void What_a_card_pushes_out_of_view_has_its_pointer_at_the_edge()
    {
        World.Require<CameraController>().GetCamera()!.ViewportRay(new Vector2(0.8f, 0.7f)).TryHitHeight(0, out Vector3 place);
        _places.Add(place);
        Game.Play(1);
        Pins.Single().IsOffScreen.ShouldBeFalse();

        // The card takes the left half of the window's width, and the board has to make do with
        // the rest. What was seen at 80% of the width then falls out of view.
        World.Require<BoardRoom>().Card = Screen.AddChild("Card").At(Align.Left, Screen.Size / 2);
        Game.Play(3);
        Pins.Single().IsOffScreen.ShouldBeTrue();
    }

    [Fact]
    public void A_pointer_that_is_done_fades_where_it_was_seen()
    {
        World.Require<GridBehaviour>().SpawnScorePickUp(FarLeft, CoverTypes.Forest, 1, 0, exactLocation: true);
        _places.Add(Vector3.Zero);
        Game.Play(1);
        // Both nodes are kept here, because the pin can't be looked up any more once its place is
        // gone.
        UiNode atEdge = World.Require<PickupTargetPointerOffScreen>().VisualRoot, onBoard = Pins.Single().VisualRoot;
        Vector3[] places = [atEdge.Position, onBoard.Position];

        Manager.SetFocusPosition(FarLeft); // The view sets out for one thing, and the other one goes.
        _places.Clear();
        // After four frames both pointers must still be active exactly where they were, though the
        // camera is moving.
        Game.Step(4);
        new[] { atEdge.Position, onBoard.Position }.ShouldBe(places);
        (atEdge.IsActive, onBoard.IsActive).ShouldBe((true, true));
        // The pickup is still there, so its pointer is only switched off, while the pin whose
        // target was removed is destroyed.
        Game.Play(0.2f);
        (atEdge.IsActive, onBoard.IsDestroyed).ShouldBe((false, true));
    }

    [Fact]
    public void A_counter_that_has_shrunk_to_nothing_pushes_no_pointer_aside_but_finds_its_room_free()
    {
        HudLayout hud = World.Require<HudLayout>();
        UiNode counter = hud.Add("Counter", HudPlaces.Left, 98, new Vector2(100)), next = hud.Add("Next", HudPlaces.Left, 99, new Vector2(100));
        counter.Add<Image>();
        next.Add<Image>();
        Game.Play(1);
        Rect place = counter.Canvas!.Node.RectOf(counter);
        Vector2 nextPlace = next.AnchoredPosition;
        // Makes sure that the counter does push pointers away while it has a size, so that the
        // zero below means something.
        hud.FindWayInwards(place).ShouldNotBe(Vector2.Zero);

        // Scaled to nothing but still active: it no longer pushes, yet keeps its slot in the
        // column, so the next piece doesn't move up.
        counter.LocalScale = Vector3.Zero;
        Game.Play(1);
        hud.FindWayInwards(place.Grow(-HudLayout.Gap)).ShouldBe(Vector2.Zero);
        next.AnchoredPosition.ShouldBe(nextPlace);
    }

    [Fact]
    public void A_pointer_with_an_area_hides_no_free_slot_to_keep_clear_of_another_pointer()
    {
        // Single relies on the level starting with one free slot. The area is the hex next to it.
        HexCoord slot = World.Require<GridBehaviour>().BoundHexes.Keys.Single(), area = slot + new HexCoord(0, 1);
        Vector3 place = area.WorldPosition();
        CameraController camera = World.Require<CameraController>();
        camera.SetZoom(0.5f);
        Manager.SetFocusPosition(place + Vector3.UnitZ);
        _logic.Areas[place] = [area];
        // The first pin stands half a unit from the second and is opaque to nothing yet, so the
        // second has to keep clear of it without moving over the free slot.
        _places.Add(place + Vector3.UnitZ / 2);
        _places.Add(place);
        // Marks the pin's whole body as a part that hides what lies under it.
        Pins[1].MakeOpaque();
        Game.Play(3);

        // Turns the slot's viewport position into a point in Screen's rectangle, to compare it
        // with the pin there.
        Vector3 seen = camera.GetCamera()!.WorldToViewport(slot.WorldPosition());
        Screen.RectOf(Pins[1].VisualRoot).Contains(Screen.Rect.Min + new Vector2(seen.X, seen.Y) * Screen.Size).ShouldBeFalse();
    }

    [Fact]
    public void Pointers_go_with_their_target_and_with_their_logic_which_can_be_added_again()
    {
        _places.Add(FarLeft);
        _places.Add(FarLeft);
        _places.Add(Vector3.Zero);
        // Equal targets share one pointer: three entries, two of them the same, give two pins.
        Pins.Length.ShouldBe(2);
        _places.Remove(Vector3.Zero);
        Pins.Length.ShouldBe(1);

        _targets.RemoveLogicComponent(_logic);
        // Added while nobody listens, so no pin appears. Adding the logic again picks up the list
        // as it is now, FarLeft and zero.
        _places.Add(Vector3.Zero);
        Pins.ShouldBeEmpty();

        _targets.AddLogicComponent(_logic);
        Pins.Length.ShouldBe(2);
        _places.Clear();
        Pins.ShouldBeEmpty();
    }

    [Fact]
    public void Only_a_pickup_out_of_view_shows_its_pointer_and_only_during_play()
    {
        GridBehaviour board = World.Require<GridBehaviour>();
        board.SpawnScorePickUp(Vector3.Zero, CoverTypes.Forest, 1, 0, exactLocation: true);
        board.SpawnScorePickUp(FarLeft, CoverTypes.Forest, 1, 0, exactLocation: true);
        Game.Step(2);
        PickupTargetPointerOffScreen[] pointers = [.. World.FindAll<PickupTargetPointerOffScreen>()];
        pointers.Select(pointer => pointer.VisualRoot.IsActive).ShouldBe([false, true]);

        // The pickup is still out of view, so only the change of state can hide its pointer.
        Manager.SetGameState(GameStates.Spectator);
        Game.Play(0.2f);
        pointers[1].VisualRoot.IsActive.ShouldBeFalse();
    }

    private sealed class Pin() : TargetPointerBase(DisplayTypes.Both)
    {
        /// <summary>
        /// An arrow that isn't turned points up, so its rotation applied to the Y axis gives the
        /// way it points.
        /// </summary>
        public Vector2 Direction => Vector2.Transform(Vector2.UnitY, ArrowRect!.LocalRotation);

        public void MakeOpaque() => OpaqueParts = [VisualRoot.Rect];

        protected override void Build(UiNode root) => AddPin();
    }

    private sealed class PlacesLogic(ReactiveList<Vector3> places) : TargetsUiLogic<Vector3>
    {
        /// <summary>
        /// Targets listed here are placed with the hexes they stand for; others go the base class's
        /// usual way.
        /// </summary>
        public Dictionary<Vector3, HexCoord[]> Areas { get; } = [];

        /// <summary>
        /// Grows with each position asked for, which lets a test see that resting pointers cause no
        /// work.
        /// </summary>
        public int Placings { get; private set; }

        protected override void FollowTargets() => Follow(places);

        protected override TargetPointerBase[] CreatePointers(Vector3 target) => [Create<Pin>()];

        protected override Vector3? GetWorldPos(Vector3 target)
        {
            Placings++;
            return target;
        }

        protected override void Place(Vector3 target, TargetPointerBase pointer)
        {
            if (Areas.TryGetValue(target, out HexCoord[]? area))
                _targetsUI.ProcessPointer(pointer, target, area);
            else
                base.Place(target, pointer);
        }
    }
}
