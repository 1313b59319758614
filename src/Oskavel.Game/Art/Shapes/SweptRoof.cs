using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

/// <summary>A hipped roof with hollow slopes and corners that turn up. Its ridge runs along x; a square roof ends in a point.</summary>
/// <param name="Foot">The middle of the roof, at the height of the eaves.</param>
/// <param name="Size">The width and the depth at the eaves, and the height of the ridge above them.</param>
internal readonly record struct SweptRoof(Vector3 Foot, Vector3 Size)
{
    private const int Courses = 2;

    private static readonly Vector2[] Corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];

    public float HalfRidge => Math.Clamp((Size.X - Size.Z) * 0.9f, 0, Size.X * 0.38f);

    /// <summary>Adds the roof with as few faces as a house of a town can afford.</summary>
    public void AddPlain(Sculptor s, Color tiles)
    {
        for (int side = 0; side < 4; side++)
            AddStrip(s, side, 0, 1, tiles);
    }

    /// <summary>Adds the roof with ribs of tiles, and with hips, a ridge and an edge in a second colour.</summary>
    public void AddRibbed(Sculptor s, Color tiles, Color trim)
    {
        float thick = 0.008f + Size.Z * 0.016f;
        var down = new Vector3(0, -thick, 0);
        for (int side = 0; side < 4; side++)
        {
            int ribs = Math.Clamp((int)((side % 2 == 0 ? Size.X : Size.Z) / 0.14f), 1, 6) * 2 + 1;
            for (int rib = 0; rib < ribs; rib++)
            {
                float from = (float)rib / ribs, to = (rib + 1f) / ribs;
                AddStrip(s, side, from, to, Sculptor.Shade(tiles, rib % 2 * 0.07f));
                s.Face(trim, At(side, from, 0) + down, At(side, from, 0), At(side, to, 0), At(side, to, 0) + down);
            }

            s.Rod(At(side, 0, 0), At(side, 0, 0.5f), thick * 0.55f, 3, trim, trim);
            // On a low roof the storey above hides the upper half.
            if (Size.Y > 0.1f)
                s.Rod(At(side, 0, 0.5f), At(side, 0, 1), thick * 0.55f, 3, trim, trim);
        }

        if (HalfRidge > 0)
            s.Block(Foot + new Vector3(0, Size.Y - thick, 0), new Vector3(2 * (HalfRidge + thick), thick * 2.2f, thick * 1.6f), trim);
    }

    private void AddStrip(Sculptor s, int side, float from, float to, Color tiles)
    {
        for (int course = 0; course < Courses; course++)
        {
            float low = (float)course / Courses, high = (course + 1f) / Courses;
            s.Face(Sculptor.Shade(tiles, course == 0 ? 0.06f : -0.04f), At(side, from, low), At(side, from, high), At(side, to, high), At(side, to, low));
        }
    }

    /// <param name="along">From 0 at the left end of the side to 1 at its right end.</param>
    /// <param name="up">From 0 at the eaves to 1 at the ridge.</param>
    private Vector3 At(int side, float along, float up)
    {
        Vector2 point = Vector2.Lerp(Corners[side], Corners[(side + 1) % 4], along)
                        * Vector2.Lerp(new Vector2(Size.X, Size.Z) / 2, new Vector2(HalfRidge, 0), up);
        float curl = (MathF.Pow(2 * along - 1, 4) - 0.3f) * (1 - up) * (1 - up) * Size.Z * 0.075f;
        return Foot + new Vector3(point.X, Size.Y * up * (0.35f + 0.65f * up) + curl, point.Y);
    }
}
