/*
 * Shapes an isle from rings of vertices around its middle, then scatters props on it and lays a
 * ring of shallows around it. PointAt defines the ground for all of these, so that land, props and
 * water follow the same bays. The builder and the list of props fill up during Build, so each mesh
 * needs a new Isle. The random source is shared with the caller, and the order of draws decides
 * the shape.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>Makes the mesh of an isle. Its first part is the land with its props, its second the shallows around it.</summary>
internal sealed class Isle(IsleRecipe recipe, Palette palette, RandomSource random)
{
    private const int Sides = 32;
    private const int TriesForEachProp = 12;

    /// <summary>Where the top begins, as a part of the radius.</summary>
    private const float TopEdge = 0.8f;

    private const float ShoreHeight = 0.2f;

    private readonly MeshBuilder _builder = new();
    private readonly Vector3 _phases = new Vector3(random.Unit(), random.Unit(), random.Unit()) * MathF.Tau;
    /// <summary>
    /// Kept across layers, so that later ones fit around the props of earlier ones.
    /// </summary>
    private readonly List<(Vector3 Place, float Room)> _props = [];

    public Mesh Build(BackdropRecipe backdrop)
    {
        Color top = recipe.Top, shore = recipe.Shore;
        AddRings(
            (0, Sculptor.Shade(top, 0.12f)), (0.3f, Sculptor.Shade(top, 0.08f)), (0.56f, top),
            (TopEdge, Sculptor.Shade(top, -0.06f)), (TopEdge + 0.04f, shore), (1, shore));
        foreach (PropLayer layer in recipe.Props)
            AddProps(layer);

        // The props share this builder, so its place and second coordinate are set anew. The small
        // lift keeps the shallows above the beach that they overlap and above the floor.
        _builder.NextPart();
        (_builder.Place, _builder.Uv2) = (Matrix4x4.CreateTranslation(0, 0.05f, 0), default);
        Color shallows = backdrop.Shallows, edge = backdrop.IsWater ? palette.Foam : shore;
        AddRings((0.92f, edge), (1.02f, edge), (1.07f, shallows), (1.35f, shallows.WithAlpha(0.55f)), (1.7f, shallows.WithAlpha(0.16f)), (2.1f, shallows.WithAlpha(0)));
        return _builder.Build("Isle");
    }

    /// <param name="outwards">0 in the middle, 1 at the waterline.</param>
    private Vector3 PointAt(float angle, float outwards)
    {
        // Bays and capes, which even out in the shallows.
        float bays = 0.2f * MathF.Sin(2 * angle + _phases.X) + 0.13f * MathF.Sin(3 * angle + _phases.Y) + 0.06f * MathF.Sin(5 * angle + _phases.Z);
        // Whole multiples of the angle let the outline close after a full turn. The bays grow up
        // to the waterline and then stay the same: with bays of 0.3 and a radius of 10, the reach
        // is 13 at 1 and 24 at 2.1.
        float reach = recipe.Radius * (outwards + bays * Math.Min(outwards, 1));
        // A cosine hill falls to ShoreHeight at TopEdge, where the straight beach takes over at
        // the same height and reaches 0 at the waterline.
        float height = outwards < TopEdge
            ? ShoreHeight + recipe.Height * (0.5f + 0.5f * MathF.Cos(MathF.PI * outwards / TopEdge))
            : ShoreHeight * Math.Max(0, 1 - outwards) / (1 - TopEdge);
        return new Vector3(MathF.Cos(angle) * reach, height, -MathF.Sin(angle) * reach);
    }

    /// <summary>
    /// Rings have to come from the inside outwards, since each is joined to the next.
    /// </summary>
    private void AddRings(params ReadOnlySpan<(float Outwards, Color Color)> rings)
    {
        int first = _builder.VertexCount;
        foreach ((float outwards, Color color) in rings)
        {
            _builder.Color = color;
            for (int side = 0; side < Sides; side++)
            {
                float angle = MathF.Tau * side / Sides;
                Vector3 point = PointAt(angle, outwards), down = PointAt(angle, outwards + 0.02f) - point;
                // Perpendicular to the small step outwards: 2 along the ground and 1 down gives 2
                // outwards and 4 up. Flat ground gives a normal straight up.
                _builder.Vertex(point, new Vector3(down.X, 0, down.Z) * -down.Y + Vector3.UnitY * (down.X * down.X + down.Z * down.Z));
            }
        }

        for (int inner = first; inner < _builder.VertexCount - Sides; inner++)
        {
            // The last side joins the first of its own ring: with first = 0, vertex 31 is followed
            // by 0.
            int next = (inner - first + 1) % Sides == 0 ? inner + 1 - Sides : inner + 1;
            _builder.Triangle(inner, inner + Sides, next + Sides);
            _builder.Triangle(inner, next + Sides, next);
        }
    }

    /// <summary>The props of one layer gather on one side of the isle, as a wood or a village does.</summary>
    private void AddProps(PropLayer layer)
    {
        if (layer.Kinds.Count == 0)
            return;

        var sculptor = new Sculptor(_builder, palette, random);
        bool isInMiddle = layer.Places == PropPlaces.Middle;
        // The middle is a single point, so such a layer places one prop at most, and none if the
        // point is taken.
        int left = isInMiddle ? 1 : (int)layer.Most;
        float side = random.Range(0, MathF.Tau), room = layer.Apart / 2;
        // The number of tries is fixed before any prop is placed, so a crowded isle ends up with
        // fewer props instead of looping on.
        for (int tried = 0, tries = left * TriesForEachProp; left > 0 && tried < tries; tried++)
        {
            // The sector widens from 0.7 radians either side to nearly the whole circle, so later
            // tries find room elsewhere.
            float spread = 0.7f + 2.5f * tried / tries;
            // The square root spreads places evenly over the area, and the limit of 0.72 keeps
            // them off the beach.
            Vector3 place = PointAt(side + random.Range(-spread, spread), isInMiddle ? 0 : MathF.Sqrt(random.Unit()) * (TopEdge - 0.08f));
            if (_props.Exists(other => Vector3.Distance(other.Place, place) < other.Room + room))
                continue;

            _props.Add((place, room));
            // Sunk a little, so that no gap shows under a prop on a slope.
            sculptor.Stand(place - new Vector3(0, 0.04f, 0), random.Range(0f, 360), layer.Size.Draw(random));
            Prop.Add(random.Draw(layer.Kinds), sculptor);
            left--;
        }
    }
}
