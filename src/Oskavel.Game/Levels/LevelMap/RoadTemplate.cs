using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Roads are stepping stones: light ones that lead on, and faint ones where nobody has gone yet.</summary>
internal static class RoadTemplate
{
    private static readonly Material Open = Stones("Open road", "FFF3D6");
    private static readonly Material Closed = Stones("Closed road", "FFF3D680");

    public static readonly ITemplate<RoadItem> Road = new Template<RoadItem>("Road", static root =>
        root.Add(new RoadItem { Active = AddLine(root, "Active", Open, 0.5f), Inactive = AddLine(root, "Inactive", Closed, 0.32f) }));

    private static LineRenderer AddLine(SceneObject root, string name, Material material, float width) =>
        root.AddChild(name).Add<LineRenderer>(line => (line.Material, line.Width, line.Facing) = (material, width, new Vector3(0, 0.5f, -0.87f)));

    private static Material Stones(string name, string color)
    {
        var material = new Material("Line", name) { Color = Color.Parse(color) };
        material.Set("_Dash", 1.9f);
        material.Set("_Rim", 0.1f);
        return material;
    }
}
