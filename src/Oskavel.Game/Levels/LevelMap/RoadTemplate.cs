/*
 * Builds the scene object of a road: a root with the RoadItem and one child line for each look.
 * The two materials are static and shared by all roads, so changing one while the game runs
 * changes every road with that look.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>An open road is a sandy path; a closed one is a line of stepping stones in the grey of locked levels.</summary>
internal static class RoadTemplate
{
    private static readonly Material Open = MakeLine("Open road", "FFE2A0", dash: 0);
    private static readonly Material Closed = MakeLine("Closed road", "F2ECE0", dash: 2.1f);

    public static readonly ITemplate<RoadItem> Road = new Template<RoadItem>("Road", static root =>
        root.Add(new RoadItem { Active = AddLine(root, "Active", Open, 0.56f), Inactive = AddLine(root, "Inactive", Closed, 0.48f) }));

    /// <summary>
    /// Facing is roughly (0, sin 30°, -cos 30°), which points back at a camera that looks 30
    /// degrees down towards +z, as the default MapCameraAngle does. It doesn't follow that setting.
    /// </summary>
    private static LineRenderer AddLine(SceneObject root, string name, Material material, float width) =>
        root.AddChild(name).Add(new LineRenderer { Material = material, Width = width, Facing = new Vector3(0, 0.5f, -0.87f) });

    private static Material MakeLine(string name, string color, float dash)
    {
        var material = new Material("Line", name) { Color = Color.Parse(color) };
        material.Set("_Dash", dash);
        material.Set("_Rim", 0.14f);
        return material;
    }
}
