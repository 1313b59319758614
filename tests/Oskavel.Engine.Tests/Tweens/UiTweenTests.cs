/*
 * Checks that tweens change UI nodes, images and groups correctly over simulated time, and that a
 * group fades when shown or hidden. Tests start tweens or call Show, advance the shared TestGame
 * with Step or Play, then compare the properties reached. xUnit creates the class anew for each
 * test, so no tween outlives its test.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tests.Tweens;

public sealed class UiTweenTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Nodes_and_pictures_change_side_by_side_and_stop_with_their_component()
    {
        UiNode node = _game.Runtime.World.Scene.Add(new UiNode("panel"));
        Image image = node.Add<Image>();
        Group group = node.Add<Group>();
        foreach (Tween tween in (Tween[])
        [
            node.AnchoredMoveXTo(8, 1), node.AnchoredMoveYTo(-4, 1), node.SizeTo(new Vector2(200, 100), 1),
            image.ColorTo(new Color(0, 1, 1), 1), image.FillTo(0, 1), group.FadeTo(0, 1),
        ])
            tween.Ease(Ease.Linear);

        // Half a second into one-second linear tweens puts every value midway: the width goes from
        // 100 towards 200 and stands at 150.
        _game.Step(1, 0.5f);
        node.AnchoredPosition.ShouldBe(new Vector2(4, -2));
        node.Size.ShouldBe(new Vector2(150, 100));
        (image.Color, image.Fill, group.Alpha).ShouldBe((new Color(0.5f, 1, 1), 0.5f, 0.5f));

        // The group's fade must freeze at 0.5 while the image, on the same node, still reaches 0.
        group.Destroy();
        _game.Step(1, 0.5f);
        (image.Fill, group.Alpha).ShouldBe((0, 0.5f));
        node.OffsetMinTo(Vector2.Zero, 0.5f);
        node.OffsetMaxTo(new Vector2(10, 20), 0.5f);
        _game.Step(1, 0.5f);
        (node.OffsetMin, node.OffsetMax).ShouldBe((Vector2.Zero, new Vector2(10, 20)));
    }

    [Fact]
    public void A_node_fades_in_and_out_and_what_is_off_from_the_start_is_never_seen()
    {
        UiNode node = _game.AddCanvas().AddChild("part");
        Group group = node.Add<Group>();
        group.Show(false);
        group.Alpha.ShouldBe(0);
        _game.Play(0.2f);
        node.ActiveSelf.ShouldBeFalse();

        group.Show(true);
        (node.ActiveSelf, group.Alpha).ShouldBe((true, 0));
        _game.Play(0.2f);
        group.Alpha.ShouldBe(1);

        // Hiding stops input at once, though the node stays active and opaque until the fade has
        // run.
        group.Show(false);
        (node.ActiveSelf, group.Alpha, group.BlocksInput).ShouldBe((true, 1, false));
        _game.Play(0.08f);
        group.Alpha.ShouldBeInRange(0.1f, 0.9f);
        group.Show(true);
        node.SetActive(false);
        _game.Play(0.2f);
        node.ActiveSelf.ShouldBeFalse("what is switched off meanwhile stays off");
    }
}
