/*
 * Checks that drawing holds on to nothing it no longer needs: not the objects of a scene that was
 * left, not fresh memory in each frame, not frame buffers for past window sizes. Each test first
 * draws long enough for caches to fill and then measures.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Desktop.Tests.Drawing;

public class MemoryTests
{
    private static readonly Color Green = new(0, 1, 0);

    [Fact]
    public void A_scene_that_was_left_is_forgotten()
    {
        using var game = new DrawnGame();
        game.Runtime.World.Define("next", []);
        WeakReference[] old = DrawScene(game);

        game.Runtime.World.Load("next");
        game.AddCamera(Color.Black);
        game.AddBox(Vector3.Zero, Vector3.One, Green);
        game.Scene.Add("Sun").Add<Light>();
        game.Draw(700);
        // The first collection queues objects with finalizers, which stay in memory until these
        // have run; the second one frees them.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        old.Where(thing => thing.IsAlive).Select(thing => thing.Target!.ToString()).ShouldBeEmpty();
    }

    [Fact]
    public void Drawing_a_scene_takes_no_memory()
    {
        using var game = new DrawnGame();
        DrawScene(game);
        game.Scene.Add("Smoke").Add(new ParticleSystem(new Material("Particle")));
        game.AddBox(Vector3.One, Vector3.One, Green).SetValue("_Grey", 1);
        // The last root is the box just added. It turns in each frame, so the measured frames
        // include something that is not at rest.
        game.Scene.Roots[^1].Add<TurnAround>();
        game.Draw(300);

        TestGame.MemoryTaken(() => game.Play(30)).ShouldBe(0);
    }

    [Fact]
    public void A_window_whose_edge_is_dragged_keeps_no_picture_of_each_size()
    {
        using var game = new DrawnGame();
        game.AddCamera(Color.Black);
        game.Play(3);
        int before = game.FrameBuffers;
        // Each pass has a new width, from 161 to 200, for a single frame; the count may not grow
        // with them.
        for (int i = 1; i <= 40; i++)
        {
            game.Runtime.Screen.Set(160 + i, 90);
            game.Play(1);
        }

        game.FrameBuffers.ShouldBe(before);
    }

    private sealed class TurnAround : Component
    {
        protected override void OnFrame() => Object.LocalEuler += Vector3.UnitY;
    }

    /// <summary>
    /// Without inlining, the locals here end with the call. Inlined into the test, they could keep
    /// the old scene alive and fail it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] DrawScene(DrawnGame game)
    {
        Camera camera = game.AddCamera(Color.Black);
        game.AddBox(Vector3.Zero, Vector3.One, Green);
        game.Scene.Add("Sun").Add<Light>();
        game.Scene.Add(new UiNode("Canvas")).Add<Canvas>(canvas => canvas.Camera = camera).Node.AddChild("Image").Add<Image>();
        game.Draw(40);
        return [.. game.Scene.Roots.Select(root => new WeakReference(root))];
    }
}
