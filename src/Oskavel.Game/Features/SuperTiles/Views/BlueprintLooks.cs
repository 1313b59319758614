/*
 * Builds each mesh once, when the class is first used, and shares it through static fields. Every
 * Make method sets the builder's colour before the shapes that should have it, so the order of
 * those calls decides the look. Heights are measured from Floor, which lets the slab and the fence
 * poles meet.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>The meshes and colours of a blueprint on the board.</summary>
internal static class BlueprintLooks
{
    /// <summary>The top of a <see cref="Slab"/>: above the slots, and below the land and lakes of a tile that is placed on it.</summary>
    public const float Floor = -0.1f;

    /// <summary>
    /// The colours must stay above the meshes: static fields are initialised in the order of the
    /// text, and MakeSlab and MakePole read Blue and Amber. Below them, the meshes would be built
    /// with default colours.
    /// </summary>
    public static readonly Color Blue = Color.Parse("3F78BF");
    public static readonly Color Green = Color.Parse("5DB348");
    public static readonly Color Amber = Color.Parse("F2B632");
    public static readonly Color Red = Color.Parse("E4523F");

    /// <summary>A hex of blue drawing paper.</summary>
    public static readonly Mesh Slab = MakeSlab();

    /// <summary>A light over one hex, for the Glow shader. It is brightest at the rim.</summary>
    public static readonly Mesh Glow = MakeGlow();

    /// <summary>As long as the side of a hex, along x.</summary>
    public static readonly Mesh Fence = MakeFence();

    public static readonly Mesh Pole = MakePole();

    private static Mesh MakeSlab()
    {
        const float Radius = 0.985f, Stroke = 0.014f;
        var builder = new MeshBuilder { Color = Blue };
        // Corners run from 5 down to 0. Counting upwards would reverse the winding and turn the
        // face the other way.
        builder.Face([.. Enumerable.Range(0, 6).Select(corner => TileShape.Corner(5 - corner, Radius, Floor))]);
        for (int side = 0; side < 6; side++)
        {
            builder.Color = Color.Lerp(Blue, Color.Black, 0.2f);
            TileShape.AddBand(builder, side, (Radius, Floor), (0.94f, -TileShape.Depth));
            builder.Color = Color.Lerp(Blue, Color.White, 0.75f);
            // Lines lie 0.004 above the top face, as surfaces at equal height would flicker.
            TileShape.AddBand(builder, side, (0.83f, Floor + 0.004f), (0.86f, Floor + 0.004f));
            builder.Color = Color.Lerp(Blue, Color.White, 0.3f);
            TileShape.AddBand(builder, side, (0.55f, Floor + 0.004f), (0.55f + 1.5f * Stroke, Floor + 0.004f));

            // The spokes lie at 0.002, between the face and the rings, so that rings cover them
            // where they cross.
            Vector3 centre = new(0, Floor + 0.002f, 0), corner = TileShape.Corner(side, 0.83f, centre.Y);
            // Half the width of a spoke, at right angles to it: 0.014 * 0.7 = 0.0098, so it is
            // about 0.02 wide.
            Vector3 aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, corner - centre)) * Stroke * 0.7f;
            builder.Face(centre - aside, corner - aside, corner + aside, centre + aside);
        }

        return builder.Build("Blueprint slab");
    }

    private static Mesh MakeGlow()
    {
        var builder = new MeshBuilder();
        // Pairs of radius and strength: the light rises to 0.95 at 0.9 and falls to 0 at 0.98,
        // which gives it a soft edge.
        TileShape.AddRings(builder, 0, (0, 0.6f), (0.7f, 0.68f), (0.9f, 0.95f), (0.98f, 0));
        return builder.Build("Blueprint glow");
    }

    private static Mesh MakeFence()
    {
        const int Stripes = 7;
        const float Inset = -0.06f, Length = 0.92f / Stripes;
        var builder = new MeshBuilder { Color = Color.Parse("B98A55") };
        builder.Box(new Vector3(0, 0.02f, Inset), new Vector3(0.92f, 0.035f, 0.025f));
        for (int i = 0; i < Stripes; i++)
        {
            builder.Color = i % 2 == 0 ? Color.Parse("FFF9EE") : Color.Parse("F08A2D");
            // Seven stripes of about 0.131 fill the rail's 0.92. Stripes / 2 is 3, so the first is
            // centred at -0.394 and begins at -0.46, the rail's end. An even count would sit off
            // centre.
            builder.Box(new Vector3((i - Stripes / 2) * Length, 0.11f, Inset), new Vector3(Length, 0.06f, 0.035f));
        }

        return builder.Build("Building fence");
    }

    private static Mesh MakePole()
    {
        // Starts at the top of the slab, and is set back along z like the fence, so that both
        // stand inside the outline.
        var foot = new Vector3(0, Floor, -0.07f);
        var builder = new MeshBuilder { Color = Color.Parse("9A6B3E") };
        builder.Column(foot, 0.32f, 0.042f, 0.036f, sides: 6);
        builder.Color = Amber;
        builder.Ball(foot + new Vector3(0, 0.34f, 0), new Vector3(0.05f));
        return builder.Build("Building fence pole");
    }
}
