using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>
/// The building of one landmark; a row of content/landmarks names its class. It stands at the origin and faces -z. The tile
/// reaches 0.86 to each side, a tree is 0.35 tall, and previews show up to a height of 1.3. Shapes stand on the point that they
/// are given, relative to the innermost <see cref="At"/>.
/// </summary>
internal abstract partial class LandmarkModel
{
    private MeshBuilder _builder = null!;
    private List<LandmarkPart> _children = [];

    /// <summary>The radius within which the cover's own trees and houses are left out.</summary>
    public virtual float Clearing => 0.68f;

    protected Palette Palette { get; private set; } = null!;

    /// <summary>Adds to the current part, at the current place.</summary>
    protected Sculptor Sculptor { get; private set; } = null!;

    public LandmarkPart Build(Palette palette)
    {
        Palette = palette;
        return MakePart(Matrix4x4.Identity, motion: null, isLight: false, Sculpt);
    }

    protected abstract void Sculpt();

    /// <summary>Moves the origin until the result is disposed. Angles are in degrees.</summary>
    protected Placement At(float x, float y, float z, float yaw = 0, float size = 1, float pitch = 0, float roll = 0)
    {
        var placement = new Placement(_builder, _builder.Place);
        _builder.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(pitch, yaw, roll))
                         * Matrix4x4.CreateTranslation(x, y, z) * _builder.Place;
        return placement;
    }

    /// <summary>Repeats something evenly on a circle, each facing outwards, the first in front unless the circle is turned.</summary>
    protected void Around(int count, float radius, Action<int> sculpt, float y = 0, float turn = 0)
    {
        for (int i = 0; i < count; i++)
        {
            using (At(0, y, 0, turn + 360f * i / count))
            using (At(0, 0, -radius))
                sculpt(i);
        }
    }

    /// <summary>Repeats something evenly about the z axis, as the spokes of a wheel.</summary>
    protected void Spokes(int count, Action<int> sculpt)
    {
        for (int i = 0; i < count; i++)
        {
            using (At(0, 0, 0, roll: 360f * i / count))
                sculpt(i);
        }
    }

    /// <summary>Repeats something for the left side, -1, and the right side, 1.</summary>
    protected static void BothSides(Action<int> sculpt)
    {
        sculpt(-1);
        sculpt(1);
    }

    /// <summary>Adds a part that moves about a pivot, which is the origin of what is sculpted.</summary>
    protected void Moving(float x, float y, float z, Motion motion, Action sculpt) =>
        AddPart(Matrix4x4.CreateTranslation(x, y, z) * _builder.Place, motion, isLight: false, sculpt);

    /// <summary>Adds a part that components move. They find it at its place, with all that it carries.</summary>
    protected void Living(float x, float y, float z, Action<SceneObject> addLife, Action sculpt)
    {
        Moving(x, y, z, Motion.Carried, sculpt);
        _children[^1] = _children[^1] with { AddLife = addLife };
    }

    /// <summary>Adds a part that stands still but has a mesh of its own. The point is the origin of what is sculpted.</summary>
    protected void Piece(Vector3 origin, Action sculpt) =>
        AddPart(Matrix4x4.CreateTranslation(origin) * _builder.Place, motion: null, isLight: false, sculpt);

    /// <summary>Sculpts another model into the current part, at the current place.</summary>
    protected void Include(LandmarkModel other)
    {
        other._builder = _builder;
        other._children = _children;
        other.Sculptor = Sculptor;
        other.Palette = Palette;
        other.Sculpt();
    }

    /// <summary>Adds a cone of light that starts at the origin and fades out at its far end.</summary>
    protected void Ray(Vector3 to, float radius) => AddPart(_builder.Place, motion: null, isLight: true, () =>
    {
        const int Sides = 8;
        Vector3 along = Vector3.Normalize(to), aside = Vector3.Normalize(Vector3.Cross(along, new Vector3(0.6f, 0.5f, 0.7f))) * radius;
        _builder.Color = Color.White;
        int source = _builder.Vertex(Vector3.Zero, Vector3.UnitY);
        _builder.Color = new Color(0, 0, 0);
        for (int i = 0; i < Sides; i++)
        {
            _builder.Vertex(to + Vector3.Transform(aside, Quaternion.CreateFromAxisAngle(along, MathF.Tau * i / Sides)), Vector3.UnitY);
            _builder.Triangle(source, source + 1 + i, source + 1 + (i + 1) % Sides);
            _builder.Triangle(source, source + 1 + (i + 1) % Sides, source + 1 + i);
        }
    });

    private void AddPart(Matrix4x4 pivot, Motion? motion, bool isLight, Action sculpt)
    {
        (MeshBuilder builder, Sculptor sculptor, List<LandmarkPart> siblings) = (_builder, Sculptor, _children);
        siblings.Add(MakePart(pivot, motion, isLight, sculpt));
        (_builder, Sculptor, _children) = (builder, sculptor, siblings);
    }

    private LandmarkPart MakePart(Matrix4x4 pivot, Motion? motion, bool isLight, Action sculpt)
    {
        (_builder, _children) = (new MeshBuilder(), []);
        Sculptor = new Sculptor(_builder, Palette, NamedRandom.Of(GetType().Name));
        sculpt();
        return new LandmarkPart(_builder.Build(GetType().Name).LitFromAbove(), pivot, motion, isLight, _children);
    }

    /// <summary>Puts the origin back when it is disposed.</summary>
    protected readonly struct Placement(MeshBuilder builder, Matrix4x4 before) : IDisposable
    {
        public void Dispose() => builder.Place = before;
    }
}
