/*
 * Checks how the camera frames the finished land beside the result card, and that play gets its
 * old view back afterwards. The tests are written once in the abstract class and run for each skin
 * through the two nested classes. Positions on the land are projected to window points and
 * compared with the card's rectangle.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Tests.Ui.Screens;

public abstract class FinishedLandTests(UISetTypes skin) : FirstLevelFixture(StartConditions.InSkin(skin))
{
    private Camera Camera => World.Require<CameraController>().GetCamera()!;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    [InlineData(900, 900)]
    public void The_result_screen_shows_the_whole_land_clear_of_its_card_from_every_side(int width, int height)
    {
        var player = new Player(Game);
        // Nine tiles in a row make a long, thin land, which is harder to fit than a round one.
        for (int x = 1; x <= 9; x++)
            player.Board.PlaceHex(new HexCoord(x, 0), player.Hand.GetCurrentTile()!, 0, HexStates.Active);
        Game.Runtime.Screen.Set(width, height);
        Session.IsComplete.Value = true;
        Manager.SetGameState(GameStates.LevelResults);
        Game.Play(3);

        UiNode card = Game.FindNode("Result");
        // An image as wide as the canvas would be a veil over the land.
        World.Require<LevelResultScreenBase>().Object.GetAllInChildren<Image>()
            .ShouldAllBe(image => image.Node.Size.X < card.Canvas!.Node.Size.X, "nothing dims the land");
        Rect window = new(0, 0, width, height), covered = Rect.FromCorners(TestGame.PointOn(card, 0, 0), TestGame.PointOn(card, 1, 1));
        // Four points around each place and one above it stand for the extent of a tile, so that
        // its edges count and not just its middle.
        Vector3[] reach = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitY];
        Vector3[] land = [.. player.Board.GameHexes.Keys.SelectMany(place => reach.Select(way => place.WorldPosition() + way))];
        float widest = 0;
        // Looks 16 times, 20 steps of 0.1 seconds apart, which covers 32 seconds of the view's
        // movement.
        for (int side = 0; side < 16; side++)
        {
            Game.Step(20, seconds: 0.1f);
            Vector2[] seen = [.. land.Select(player.PointOf)];
            seen.ShouldAllBe(point => window.Contains(point) && !covered.Contains(point));
            widest = MathF.Max(widest, seen.Max(point => point.X) - seen.Min(point => point.X));
        }

        // Only the widest view counts, since a row seen from its end is narrow. In a window 1280
        // wide the land must span more than 576.
        widest.ShouldBeGreaterThan(0.45f * width, "the land fills its part of the window");
    }

    [Fact]
    public void Play_goes_on_with_the_land_in_the_middle()
    {
        Vector2 shift = Camera.LensShift;
        Manager.SetGameState(GameStates.LevelResults);
        Game.Play(3);
        Camera.LensShift.X.ShouldBeLessThan(-0.1f);
        // There and back through the viewport must lead to the same point, so both directions have
        // to take the shifted lens into account.
        Vector3 seen = Camera.WorldToViewport(Vector3.One);
        Vector3.Distance(Camera.ViewportToWorld(seen), Vector3.One).ShouldBeLessThan(0.01f);

        Vector3 focus = Manager.FocusPosition.Value;
        Game.Drag(new Vector2(200, 300), new Vector2(500, 400));
        Manager.FocusPosition.Value.ShouldBe(focus, "the result screen lets no drag move the board");

        Manager.SetGameState(GameStates.Game);
        Game.Play(2);
        // Must equal the shift noted before the results, not just come near it.
        Camera.LensShift.ShouldBe(shift);
        World.Require<LandFraming>().Area.ShouldBe(LandFraming.WholeWindow);
    }

    public sealed class Classic() : FinishedLandTests(UISetTypes.Classic);

    public sealed class Contemporary() : FinishedLandTests(UISetTypes.Contemporary);
}
