using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The buildings that every trade is put together from, as one biome builds them. Tiles are turned, so they have no back.</summary>
internal abstract class Architecture(Sculptor sculptor, Color wall, Color roof)
{
    protected const float Storey = 0.16f;

    protected static readonly Color Linen = Color.Parse("FFFAF0");

    protected Sculptor S => sculptor;
    protected Color Wall => wall;
    protected Color Roof => roof;

    /// <summary>A closed building with its long side to the front.</summary>
    public abstract void Hall(float wide, float deep, int storeys);

    /// <summary>A slim building with a flag. The height is that of its walls.</summary>
    public abstract void Tower(float tall);

    /// <param name="tall">The height of the hub of its sails.</param>
    public abstract void Windmill(float tall);

    /// <summary>A roof on posts.</summary>
    public void Shed(float wide, float deep)
    {
        Fittings.Posts(S, wide, deep, Storey);
        ShedRoof(wide, deep);
    }

    /// <summary>A round store.</summary>
    public void Silo(float tall)
    {
        const float Radius = 0.1f;
        S.Turned(10, [new(0, Radius, Sculptor.Shade(Wall, -0.12f)), new(tall, Radius, Wall)]);
        for (float height = 0.1f; height < tall - 0.04f; height += 0.12f)
            S.Turned(10, [new(height, Radius + 0.007f, S.Palette.Wood), new(height + 0.016f, Radius + 0.007f, S.Palette.Wood)]);
        Cap(new Vector3(0, tall, 0), Radius * 1.15f);
    }

    protected abstract void ShedRoof(float wide, float deep);

    /// <summary>A round roof. Returns its top.</summary>
    protected virtual Vector3 Cap(Vector3 foot, float radius)
    {
        S.Turned(
            10,
            [new(-0.01f, radius, Sculptor.Shade(Roof, -0.1f)), new(radius * 0.6f, radius * 0.55f, Roof), new(radius * 1.4f, 0, Sculptor.Shade(Roof, 0.2f))],
            foot);
        return foot + new Vector3(0, radius * 1.4f, 0);
    }

    /// <summary>A roof with its ridge from left to right, in courses of two shades, and the gables below it.</summary>
    /// <param name="profile">From the eaves to the ridge: the distance from the middle, and the height above the walls.</param>
    protected void Pitched(float top, float wide, Color ridge, params ReadOnlySpan<Vector2> profile)
    {
        const float Eaves = 0.03f, Thick = 0.025f;
        const int Courses = 2;
        for (int side = -1; side <= 1; side += 2)
        {
            float end = (wide / 2 + Eaves) * side, gable = wide / 2 * side;
            for (int i = 0; i < (profile.Length - 1) * Courses; i++)
            {
                Vector2 from = profile[i / Courses], to = profile[i / Courses + 1];
                Vector2 low = Vector2.Lerp(from, to, (float)(i % Courses) / Courses), high = Vector2.Lerp(from, to, (i % Courses + 1f) / Courses);
                Color course = Sculptor.Shade(Roof, i % 2 == 0 ? -0.05f : 0.04f);
                S.Face(course, At(end, low, side), At(end, high, side), At(-end, high, side), At(-end, low, side));
                S.Face(Wall, At(gable, low, -side, Thick), At(gable, high, -side, Thick), At(gable, high, side, Thick), At(gable, low, side, Thick));
                S.Face(ridge, At(end, high, side), At(end, low, side), At(end, low, side, Thick), At(end, high, side, Thick));
                S.Face(ridge, At(end, low, -side), At(end, high, -side), At(end, high, -side, Thick), At(end, low, -side, Thick));
            }
        }

        S.Block(new Vector3(0, top + profile[^1].Y - 0.012f, 0), new Vector3(wide + 2 * Eaves + 0.01f, 0.02f, 0.026f), ridge);

        Vector3 At(float x, Vector2 point, int side, float below = 0) => new(x, top + point.Y - below, point.X * side);
    }
}
