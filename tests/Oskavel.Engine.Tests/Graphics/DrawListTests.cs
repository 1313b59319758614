/*
 * Checks what the draw list reports as changed, and that a still scene costs no memory. The first
 * test drains the list through Heard, which turns the reported slots into the drawables now held
 * there. Draining empties the list, so each expectation covers only what happened since the call
 * before. The second test repeats frame and drain under a memory measurement.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tests.Graphics;

public class DrawListTests
{
    private static readonly Mesh Triangle = new() { Positions = [Vector3.Zero, Vector3.UnitY, Vector3.UnitX], Indices = [0, 1, 2] };

    [Fact]
    public void The_drawing_hears_once_of_everything_that_looks_different()
    {
        using var game = new TestGame();
        DrawList list = DrawList.Current;
        SceneObject tile = game.Runtime.World.Scene.Add("Tile");
        MeshRenderer tree = tile.AddChild("Tree").Add<MeshRenderer>(renderer => renderer.Mesh = Triangle);
        MeshRenderer house = tile.AddChild("House").Add<MeshRenderer>(renderer => renderer.Mesh = Triangle);
        Heard().ShouldBe([tree, house], ignoreOrder: true);
        // Nothing has changed since the last drain, so nothing may be reported again.
        Heard().ShouldBeEmpty();

        tile.Position = new Vector3(1, 0, 0);
        // The parent moves twice before the list is drained, yet each child is reported once.
        tile.Position = new Vector3(2, 0, 0);
        Heard().ShouldBe([tree, house], ignoreOrder: true);

        foreach (Action change in (Action[])
                 [
                     () => tree.Object.Layer = 3, () => tree.Material = new Material("Solid"), () => tree.CastsShadow = false,
                     () => tree.SetValue("_Grey", 1f), () => tree.ClearValues(), () => tree.Mesh = new Mesh(),
                 ])
        {
            change();
            // Only the tree may be named, not its neighbour. The second call of the change below
            // stays undrained and has to merge with the next change into a single report.
            Heard().ShouldBe([tree]);
            change();
        }

        // Throws away the report left by the last pass of the loop.
        Heard();
        tile.SetActive(false);
        // Switching off empties both slots. The slots are still reported, so a reader learns that
        // it must drop what it kept for them.
        Heard().ShouldBe([null, null]);
        tile.SetActive(true);
        Heard().ShouldBe([tree, house], ignoreOrder: true);

        List<Drawable?> Heard()
        {
            List<int> slots = [];
            list.TakeChanges(slots);
            // As the renderer does: a move is reported again only after the transform has been read.
            return slots.ConvertAll(slot =>
            {
                _ = list.Drawables[slot]?.ToWorld;
                return list.Drawables[slot];
            });
        }
    }

    [Fact]
    public void A_still_scene_allocates_nothing()
    {
        using var game = new TestGame();
        for (int i = 0; i < 200; i++)
            game.Runtime.World.Scene.Add("Thing").Add<MeshRenderer>(renderer => renderer.Mesh = Triangle);
        // There is room for more than the 200 renderers, so the list itself need not grow while
        // memory is measured.
        List<int> changes = new(400);
        game.Step(3);
        DrawList.Current.TakeChanges(changes);

        TestGame.MemoryTaken(() =>
        {
            game.Step();
            DrawList.Current.TakeChanges(changes);
        }).ShouldBe(0);
    }
}
