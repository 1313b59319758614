using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Showcase.Scenes;

/// <summary>A canvas over the whole window, for scenes that show parts of the interface.</summary>
internal static class ShowcaseCanvas
{
    private const string Layer = "Interface";

    /// <param name="background">Null to lie over what other cameras show.</param>
    public static UiNode Add(Runtime runtime, string? background)
    {
        var camera = runtime.World.Scene.Add("Interface camera").Add<Camera>(made =>
        {
            made.Order = 1;
            made.Layers = Layers.Mask(Layer);
            made.IsOrthographic = true;
            made.Background = background == null ? null : Color.Parse(background);
            made.Object.Position = new Vector3(0, 500, 0);
        });
        var root = new UiNode("Canvas") { Layer = Layers.Named(Layer) };
        return runtime.World.Scene.Add(root).Add<Canvas>(canvas => canvas.Camera = camera).Node;
    }
}
