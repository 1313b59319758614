/*
 * Tests a spinner, a node that follows its child's width, and a check box. Add puts a bare node
 * straight into the scene of a started game, and each test hangs its component on such a node.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Ui.Framework;

public sealed class SmallComponentsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_spinner_that_restores_its_rotation_begins_again_from_its_start()
    {
        // At 90 degrees a second about Y, one second is a quarter turn, which brings the forward
        // axis onto X.
        RotateObject spinner = Add("Wheel").Add(new RotateObject { Speed = new Vector3(0, 90, 0), RestoreRotationOnEnable = true });
        _game.Play(1);
        spinner.Object.Forward.X.ShouldBe(1, 0.01);

        // Switching it off and on must restore the start at once, with no frame played in between.
        spinner.Enabled = false;
        spinner.Enabled = true;
        spinner.Object.LocalRotation.ShouldBe(Quaternion.Identity);
    }

    /// <summary>
    /// The node changes by as much as its child differs from 100: 200 + (60 - 100) = 160, and 200 +
    /// (130 - 100) = 230. With onlyGrow the narrow child leaves it at 200.
    /// </summary>
    [Theory]
    [InlineData(false, 60, 160)]
    [InlineData(true, 60, 200)]
    [InlineData(true, 130, 230)]
    public void A_node_follows_the_width_of_its_child(bool onlyGrow, float childWidth, float width)
    {
        UiNode node = Add("Pill"), child = node.AddChild(new UiNode("Text") { SizeDelta = new Vector2(childWidth, 20) });
        node.SizeDelta = new Vector2(200, 40);
        node.Add(new FitToChild(child, initialChildWidth: 100) { OnlyGrow = onlyGrow });
        _game.Play(0.1f);
        node.SizeDelta.ShouldBe(new Vector2(width, 40));
    }

    [Fact]
    public void A_check_box_flips_its_sprite()
    {
        UiNode node = Add("Box");
        Button button = node.Add<Button>();
        CheckBox box = node.Add(new CheckBox { TargetImage = node.Add<Image>(), SelectedSprite = Sprites.Get("check") });
        _game.Step();
        button.Click();
        box.TargetImage!.Sprite.ShouldBe(box.SelectedSprite);
        // The second click takes the selection back, so the box must have begun unselected.
        button.Click();
        box.State.Value.ShouldBeFalse();
    }

    private UiNode Add(string name)
    {
        var node = new UiNode(name);
        _game.Runtime.World.Scene.Add(node);
        return node;
    }
}
