using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Showcase.Scenes;

/// <summary>A canvas over the whole window, for scenes that show parts of the interface.</summary>
internal static class ShowcaseCanvas
{
    public static UiNode Add(Runtime runtime, string background)
    {
        var camera = runtime.World.Scene.Add("Interface camera").Add<Camera>(made =>
        {
            made.IsOrthographic = true;
            made.Background = Color.Parse(background);
            made.Object.Position = new Vector3(0, 0, -50);
        });
        return runtime.World.Scene.Add(new UiNode("Canvas")).Add<Canvas>(canvas => canvas.Camera = camera).Node;
    }
}
