/*
 * Builds the two parts that mark an area: a translucent fill and the pieces of its outline. Each
 * template furnishes a scene object and returns its component, while the materials and the edge
 * mesh are shared by all instances. The fill comes switched off and without a mesh, but an edge
 * piece is complete as it is made.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Looks;

/// <summary>A warm light over an area of the board, and a bright line around it.</summary>
public static class AreaHighlightLooks
{
    private const float FillHeight = 0.07f;
    private const float EdgeWidth = 0.075f;

    private static readonly Material Light = new("Glow", "Lit area") { Color = Color.Parse("FFF1B8").WithAlpha(0.3f) };
    private static readonly Material Line = new("Glow", "Area outline") { Color = Color.Parse("FFFBE6") };

    internal static readonly Mesh EdgeMesh = MakeEdge();

    public static readonly ITemplate<GridAreaHighlight> Fill = new Template<GridAreaHighlight>("Area highlight", static root =>
    {
        SceneObject visual = root.AddChild("Light");
        visual.LocalPosition = new Vector3(0, FillHeight, 0);
        // Only the child is off, so the root and the highlight component on it stay active.
        visual.SetActive(false);
        var renderer = visual.Add<MeshRenderer>(renderer => (renderer.Material, renderer.CastsShadow) = (Light, false));
        return root.Add(new GridAreaHighlight { MeshFilter = renderer });
    });

    public static readonly ITemplate<HexAreaEdge> Edge = new Template<HexAreaEdge>("Area edge", static root =>
    {
        root.AddMesh(EdgeMesh, Line, castsShadow: false);
        return root.Add<HexAreaEdge>();
    });

    /// <summary>A flat strip one unit long. Its pointed ends close the corners at which pieces meet.</summary>
    private static Mesh MakeEdge()
    {
        const float Half = EdgeWidth / 2;
        var builder = new MeshBuilder();
        // With Half at 0.0375 the tips reach z = -0.0375 and 1.0375. The strip starts at its pivot
        // and is not centred on it, so a piece is placed by its end.
        builder.Face(new(0, 0, -Half), new(-Half, 0, -Half / 2), new(-Half, 0, 1 + Half / 2), new(0, 0, 1 + Half), new(Half, 0, 1 + Half / 2), new(Half, 0, -Half / 2));
        return builder.Build("Area edge");
    }
}
