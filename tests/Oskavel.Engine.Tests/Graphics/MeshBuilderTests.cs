/*
 * Checks the solids that a mesh builder makes and the joining of finished meshes. The shape test
 * adds one solid under a skewed placement, then compares its enclosed volume and its normals with
 * what geometry demands. The joining test builds a box, adds it twice to a second builder, and
 * checks parts, bounds, colours and indices of the result.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Tests.Graphics;

public class MeshBuilderTests
{
    /// <summary>
    /// The number is the volume before placing: 1 × 2 × 3 for the box, π × 1² × 2 for the cylinder,
    /// a third of π × 1² × 3 for the cone, and 4π / 3 for a ball of radius 1.
    /// </summary>
    public static TheoryData<string, Action<MeshBuilder>, float> Shapes => new()
    {
        { "box", builder => builder.Box(Vector3.Zero, new Vector3(1, 2, 3)), 6 },
        { "cylinder", builder => builder.Column(Vector3.Zero, 2, 1, 1, 64), MathF.PI * 2 },
        { "cone", builder => builder.Column(Vector3.Zero, 3, 1, 0, 64), MathF.PI },
        { "ball", builder => builder.Ball(Vector3.Zero, Vector3.One, 3), MathF.PI * 4 / 3 },
    };

    /// <summary>The volume is the sum over all faces, seen from outside; one that is missing or turned round spoils it.</summary>
    [Theory]
    [MemberData(nameof(Shapes), DisableDiscoveryEnumeration = true)]
    public void Shapes_are_closed_and_face_outwards(string name, Action<MeshBuilder> add, float volume)
    {
        // Away from the middle, turned, and stretched to twice the volume.
        var builder = new MeshBuilder
        {
            Place = Matrix4x4.CreateScale(1, 2, 1) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(20, 130, 70)) * Matrix4x4.CreateTranslation(5, -2, 3),
        };
        add(builder);
        Mesh mesh = builder.Build(name);

        float sum = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vector3 a = mesh.Positions[mesh.Indices[i]], b = mesh.Positions[mesh.Indices[i + 1]], c = mesh.Positions[mesh.Indices[i + 2]];
            // This is the signed volume of the tetrahedron between the face and the origin. Faces
            // turned away from the origin add and those turned towards it subtract, which leaves
            // the volume enclosed.
            sum += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            Vector3 face = Vector3.Cross(b - a, c - a);
            // The stored normal must agree with the winding even though the placement stretches
            // one axis.
            Vector3.Dot(Vector3.Normalize(face), mesh.Normals[mesh.Indices[i]]).ShouldBeGreaterThan(0.999f);
        }

        // The 2 comes from the stretch along Y. The tolerance is for flat faces on round shapes: a
        // polygon of 64 sides has about 0.16 percent less area than its circle.
        sum.ShouldBe(2 * volume, 0.02f * volume);
    }

    [Fact]
    public void Meshes_are_joined_at_their_places_with_a_part_for_each_material()
    {
        var builder = new MeshBuilder { Color = new Color(1, 0, 0) };
        builder.Box(Vector3.Zero, Vector3.One);
        Mesh box = builder.Build();

        var joined = new MeshBuilder();
        joined.Add(box);
        joined.NextPart();
        joined.Place = Matrix4x4.CreateTranslation(10, 0, 0);
        joined.Add(box);
        Mesh mesh = joined.Build();

        // A box has 6 sides of 2 triangles, hence 36 indices. The second part starts where the
        // first ends.
        mesh.Parts.ShouldBe([new SubMesh(0, 36), new SubMesh(36, 36)]);
        // The box stands on its place instead of being centred on it: Y runs from 0 to 1, X and Z
        // from -0.5 to 0.5.
        mesh.Bounds.ShouldBe(new Bounds(new Vector3(-0.5f, 0, -0.5f), new Vector3(10.5f, 1, 0.5f)));
        mesh.Colors.ShouldAllBe(color => color == new Color(1, 0, 0));
        // Indices of the second box must be shifted past the vertices of the first, or it would
        // draw the first box again.
        mesh.Indices[36..].Min().ShouldBe(box.Positions.Length);
    }
}
