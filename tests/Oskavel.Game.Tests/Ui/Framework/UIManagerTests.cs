/*
 * Checks UIManager against a running TestGame: the skin it reports, how it finds registered
 * counters and targets, the extra canvas it hands out, the safe area and the visibility of skills.
 * xUnit builds the class anew for each case, so no case sees the registrations or settings of
 * another, and Dispose ends the game afterwards. Counter is a small indicator whose constructor
 * arguments fix its resource, its id and whether it counts as active, which is what the lookups go
 * by.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Ui.Framework;

public sealed class UIManagerTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, UISetTypes.Classic)]
    [InlineData(1, UISetTypes.Contemporary)]
    [InlineData(7, UISetTypes.Classic)]
    public void The_interface_is_there_whatever_skin_is_asked_for(int remote, UISetTypes skin)
    {
        // The setting must be there when the game starts, so it travels in the StartConditions. 0
        // and 1 name a skin each, while 7 names none and ends up as Classic.
        World world = _game.StartGame(new StartConditions { Settings = $""" "game_ui_set_type": {remote} """ });
        world.Require<UIManager>().Config.GetUISetType().ShouldBe(skin);
        world.Find<StatusBar>().ShouldNotBeNull();
    }

    [Fact]
    public void Parts_are_found_by_what_they_are()
    {
        UIManager manager = _game.StartGame().Require<UIManager>();
        Counter hidden = Add(SessionResourceTypes.Tiles, isActive: false), stars = Add(SessionResourceTypes.Stars);
        Counter tiles = Add(SessionResourceTypes.Tiles), spare = Add(SessionResourceTypes.Tiles);
        // The hidden counter was registered first but says it is inactive, so the search passes
        // over it and takes the first active one, tiles, before spare.
        manager.GetActiveResourceIndicator(SessionResourceTypes.Tiles).ShouldBe(tiles);
        manager.GetActiveResourceIndicator(SessionResourceTypes.Keys).ShouldBeNull();
        manager.GetUiTarget("Stars").ShouldBe(stars);
        // A lookup by id does not ask whether the target is active, so here the hidden counter
        // wins by having been registered first.
        manager.GetUiTarget("Tiles").ShouldBe(hidden);

        // Destroying the component is enough to take it out of the lookup, whereas a living one
        // such as tiles has to be removed from both registers by hand.
        hidden.Destroy();
        manager.GetUiTarget("Tiles").ShouldBe(tiles);
        manager.RemoveResourceIndicator(tiles);
        manager.UnregisterUiTarget(tiles);
        manager.GetActiveResourceIndicator(SessionResourceTypes.Tiles).ShouldBe(spare);
        manager.GetUiTarget("Tiles").ShouldBe(spare);

        Counter Add(SessionResourceTypes resource, bool isActive = true)
        {
            var counter = manager.MainCanvas.AddChild("Counter").Add(new Counter(resource, isActive));
            manager.RegisterResourceIndicator(counter);
            manager.RegisterUiTarget(counter);
            return counter;
        }
    }

    [Fact]
    public void What_floats_over_the_screens_has_a_canvas_of_its_own()
    {
        UIManager manager = _game.StartGame().Require<UIManager>();
        UICanvas canvas = manager.CreateDynamicCanvas(manager);
        // The owner is the key: asking again with the same one returns the canvas it already has,
        // until RemoveDynamicCanvas destroys it.
        manager.CreateDynamicCanvas(manager).ShouldBe(canvas);
        canvas.Object.IsActive.ShouldBeTrue();
        manager.RemoveDynamicCanvas(manager);
        canvas.Alive().ShouldBeFalse();
        manager.CreateDynamicCanvas(manager).ShouldNotBe(canvas);
    }

    [Fact]
    public void The_status_bar_keeps_out_of_what_covers_the_screen()
    {
        UIManager manager = _game.StartFirstLevel().Require<UIManager>();
        var safe = new Rect(0, 0, 1200, 660);
        _game.Runtime.Screen.Set(1280, 720, safeArea: safe);
        _game.Step();
        manager.GetSafeAreaRect().ShouldBe(safe);
        Vector2 corner = TestGame.PointOn(_game.FindNode("pause"), 1, 1);
        corner.X.ShouldBeLessThan(safe.XMax);
        corner.Y.ShouldBeLessThan(safe.YMax);
    }

    [Fact]
    public void A_skill_is_seen_until_somebody_hides_it()
    {
        UIManager manager = _game.StartGame().Require<UIManager>();
        manager.SetSkillVisible(SkillTypes.Hint, false);
        manager.GetSkillVisibleState(SkillTypes.Hint).ShouldBeFalse();
        // Stash was never set, so this shows that a skill without an entry counts as visible.
        manager.GetSkillVisibleState(SkillTypes.Stash).ShouldBeTrue();
    }

    private sealed class Counter(SessionResourceTypes resource, bool isActive) : Component, IUIResourceIndicator, IUITarget
    {
        public SessionResourceTypes GetResourceType() => resource;

        public Vector3 GetUIWorldPos() => Object.Position;

        public bool IsActive() => isActive;

        public string GetTargetId() => resource.ToString();

        public Vector3 GetButtonUiWorldPos() => Object.Position;

        public UiNode GetRectTransform() => (UiNode)Object;
    }
}
