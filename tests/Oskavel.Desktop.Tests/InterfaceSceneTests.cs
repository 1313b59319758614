/*
 * Works through three scenes of the showcase by tapping and dragging named nodes, then reads
 * labels and components to see what happened. Each test calls Open first, which sets the screen
 * size before the scene is built and lets it settle. The test framework makes a new instance for
 * each case, so no case sees another's game.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Showcase;

namespace Oskavel.Desktop.Tests;

/// <summary>Plays the showcase's interface by taps, on both shapes of screen.</summary>
public sealed class InterfaceSceneTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Building_costs_stars_until_the_goal_is_reached(int width, int height)
    {
        Open("Panel", width, height);
        Label count = _game.FindNode("Progress").GetInChildren<Label>()!;
        _game.Tap("Build");
        _game.Tap("Build");
        count.Text.ShouldContain("100");
        for (int i = 0; i < 20; i++)
            _game.Tap("Build");
        // The space and the bracket around the number keep 120 or 112 from passing as 12.
        count.Text.ShouldContain(" 12<");
        _game.Tap("Start over");
        count.Text.ShouldContain("120");

        _game.Tap("Switch");
        _game.FindNode("Slider").Get<Slider>()!.Value.ShouldBe(0);
    }

    [Fact]
    public void Rows_of_the_list_are_reached_by_pulling_it()
    {
        Open("Scrolling list", 1280, 720);
        var list = _game.FindNode("List").Get<ScrollView>()!;
        UiNode row = _game.FindNode("Row 7");
        // Pulls only while the row is out of sight, at most ten times, so a list that doesn't move
        // fails the test instead of hanging it.
        for (int i = 0; i < 10 && !list.Shows(row); i++)
            _game.Drag(list.Node, new Vector2(0, 150));
        // A row may count as shown when only its edge is; this brings it further in, and playing
        // on lets the list come to rest before the tap.
        _game.Drag(list.Node, new Vector2(0, 60));
        _game.Play(2);
        _game.Tap(row.GetInChildren<Button>()!.Node);
        _game.FindNode("Panel").GetInChildren<Label>()!.Text.ShouldBe("Stone Bridge");
    }

    [Fact]
    public void Only_what_the_hole_shows_can_be_pressed()
    {
        Open("Mask with a hole", 1280, 720);
        Dimming veil = _game.FindNode("Veil").Get<Dimming>()!;
        // The hole is still over the hint, so this tap must do nothing. The same tap works below,
        // once the hole has moved to the eraser.
        _game.Tap("eraser");
        veil.Hole!.Name.ShouldBe("hint");
        _game.Tap("hint");
        veil.Hole.Name.ShouldBe("eraser");
        _game.Tap("eraser");
        veil.Hole.Name.ShouldBe("stash");
    }

    private void Open(string scene, int width, int height)
    {
        _game.Runtime.Screen.Set(width, height);
        new Stage(_game.Runtime).Open(scene);
        _game.Step(2);
    }
}
