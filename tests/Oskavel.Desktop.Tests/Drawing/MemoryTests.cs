using System.Numerics;
using System.Runtime.CompilerServices;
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
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        old.Where(thing => thing.IsAlive).Select(thing => thing.Target!.ToString()).ShouldBeEmpty();
    }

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
