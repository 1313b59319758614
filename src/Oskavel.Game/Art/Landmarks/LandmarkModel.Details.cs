/*
 * Supplies the models with ready parts, from doors, walls and railings to flags, fire, water and a
 * horse. Parts of buildings put arches on a Facade, and House builds on Hall, which builds on Box.
 * Free-standing parts open a frame with At and draw around its origin, so one size scales the
 * whole part. Whatever moves is handed to Moving as a callback that draws around the pivot, with a
 * phase that sets equal parts apart in time. The front is towards -z.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Landmarks;

// The pieces of buildings that many models share.
internal abstract partial class LandmarkModel
{
    /// <summary>An arched door or window on a wall that faces the front.</summary>
    protected void Arch(float x, float y, float z, float wide, float tall, Color color, Color? frame = null)
    {
        // The point is the middle of the foot of the opening, and the wall faces -z.
        var wall = new Facade(Sculptor, new Vector3(x, y, z), -Vector3.UnitZ, wide);
        // The frame is wider by 0.2 of the width on either side and higher by a quarter of it: an
        // opening of 0.1 by 0.2 gets a frame of 0.14 by 0.225. Without a colour there is no frame.
        if (frame is { } around)
            wall.Arch(around, 0, 0, wide * 1.4f, tall + wide * 0.25f);
        // Frame and opening lie in the same wall, so the opening names a layer of its own to show
        // in front.
        wall.Arch(color, 0, 0, wide, tall, layer: 2);
    }

    /// <summary>A block with a row of arches in each wall.</summary>
    protected void Hall(float x, float y, float z, float wide, float tall, float deep, Color wall, Color windows, float bay = 0.1f)
    {
        Box(x, y, z, wide, tall, deep, wall);
        foreach (Facade facade in Facade.Around(Sculptor, new Vector3(x, y, z), new Vector3(wide, tall, deep)))
        {
            // An arch takes up 0.45 of its bay and stands between 0.25 and 0.8 of the height,
            // which leaves wall on all sides of it.
            foreach (float middle in facade.Bays(bay))
                facade.Arch(windows, middle, tall * 0.25f, bay * 0.45f, tall * 0.55f);
        }
    }

    /// <summary>A <see cref="Hall"/> under a pitched roof whose ridge runs along x.</summary>
    protected void House(float x, float y, float z, float wide, float tall, float deep, Color wall, Color roof)
    {
        Hall(x, y, z, wide, tall, deep, wall, Paints.Window);
        // The gable gets the same foot and size as the hall, so that the roof fits the walls; it
        // rises by 0.55 of the depth.
        Houses.Gable(Sculptor, new Vector3(x, y, z), new Vector3(wide, tall, deep), deep * 0.55f, wall, roof);
    }

    /// <summary>
    /// A round railing on the y axis, with as many posts as the rail has sides.
    /// </summary>
    protected void Railing(float y, float radius, Color color, int sides = 12)
    {
        Around(sides, radius, _ => Box(0, 0, 0, 0.01f, 0.05f, 0.01f, color), y);
        // A hoop stands upright about the z axis; the pitch of 90 lays it level, at the top of the
        // posts.
        using (At(0, y + 0.05f, 0, pitch: 90))
            Hoop(radius, 0.008f, color, sides);
    }

    /// <summary>
    /// A pennant on a pole whose foot sinks 0.02 below the given point, so that it also meets a
    /// sloping roof.
    /// </summary>
    protected void Flag(float x, float y, float z, Color color, float size = 1)
    {
        using (At(x, y, z, size: size))
        {
            Beam(new(0, -0.02f, 0), new(0, 0.16f, 0), 0.007f, Paints.Gold);
            // The phase comes from the place, so flags in different spots seldom wave in step.
            // Those with the same sum, or its negative, do.
            Moving(0, 0.155f, 0, Motion.Swing(new(0, 24, 0), 1.7f, MathF.Abs(x + y + z)), () =>
                Sculptor.Pennant(Vector3.Zero, new(0, -0.085f, 0), new(0.17f, -0.035f, 0), color));
        }
    }

    /// <summary>A solid star with five points around the origin, facing the front.</summary>
    protected void Star(float radius, Color color) => Spokes(5, _ => BothSides(face => BothSides(side => Sheet(
        Shade(color, side * 0.08f), new(0, 0, face * radius * 0.25f), new(0, radius, 0), new(side * radius * 0.27f, radius * 0.37f, 0)))));

    /// <summary>
    /// A flame that stands on the given point; its phase comes from x and z, so that fires side by
    /// side flicker apart.
    /// </summary>
    protected void Fire(float x, float y, float z, float size = 1)
    {
        using (At(x, y, z, size: size))
        {
            // The pulse acts against itself, up in y and down in x and z, so the flame grows
            // thinner as it grows taller.
            Moving(0, 0, 0, Motion.Pulse(new(-0.1f, 0.22f, -0.1f), 0.55f, MathF.Abs(x + 2 * z)), () =>
            {
                // The orange part ends with the radius and height at which the gold one begins,
                // 0.026 at 0.07, so no gap shows.
                Lathe(6, Paints.Orange, (0.02f, 0), (0.036f, 0.035f), (0.026f, 0.07f));
                Lathe(6, Paints.Gold, (0.026f, 0.07f), (0, 0.14f));
                Around(5, 0.028f, i => Lathe(4, Paints.Flame, (0.01f, 0), (0.017f, 0.025f), (0, 0.065f + i % 2 * 0.025f)));
            });
        }
    }

    /// <summary>Drops that fly up from a point and fall in a circle.</summary>
    protected void Fountain(float x, float y, float z, float radius, float rise, float fall, Color? color = null)
    {
        const int Rings = 5;
        for (int ring = 0; ring < Rings; ring++)
        {
            // Eight drops are 45 degrees apart, so turns of 0, 20, 40, 60 and 80 give each ring
            // paths of its own.
            float turn = ring * 20;
            // The rings start a fifth of a cycle apart, which makes the spray look unbroken.
            // Without the cast, the integer division would give 0 for each of them.
            Moving(x, y, z, Motion.Spray(rise, fall, 1.6f, (float)ring / Rings), () =>
                Around(8, radius, _ => Ball(0, 0, 0, 0.012f + radius * 0.06f, color ?? Paints.Spray), turn: turn));
        }
    }

    /// <summary>A band of falling water that faces the front, with foam that runs down it.</summary>
    protected void Cascade(Vector3 from, Vector3 to, float wide)
    {
        const int Streaks = 4;
        var half = new Vector3(wide / 2, 0, 0);
        Sheet(Paints.Pool, from - half, from + half, to + half, to - half);
        for (int i = 0; i < Streaks; i++)
        {
            // The term i * 3 % 4 gives 0, 3, 2, 1, so each streak has its own lane, at -0.33,
            // 0.33, 0.11 and -0.11 of the width. A new count must share no factor with 3, or lanes
            // would repeat.
            float x = from.X + wide * 0.22f * (i * 3 % Streaks - 1.5f);
            Moving(x, from.Y, from.Z, Motion.Flow(to - from, 1.1f, (float)i / Streaks), () =>
                Ball(0, 0, 0, new Vector3(0.014f, 0.045f, 0.016f), Paints.Spray));
        }

        // The foam at the foot is a part of its own, as it swells in place while the streaks
        // travel.
        Moving(to.X, to.Y, to.Z, Motion.Pulse(new(0.12f, 0.3f, 0.12f), 0.7f), () =>
            Around(5, wide * 0.4f, _ => Ball(0, 0.005f, 0, wide * 0.24f, Paints.Spray)));
    }

    /// <summary>A horse, 0.16 long, that looks towards -x.</summary>
    protected void Horse(Color coat, Color mane)
    {
        Box(0, 0.05f, 0, 0.11f, 0.045f, 0.04f, coat);
        Beam(new(-0.04f, 0.08f, 0), new(-0.065f, 0.135f, 0), 0.02f, coat);
        Beam(new(-0.055f, 0.138f, 0), new(-0.1f, 0.118f, 0), 0.016f, coat);
        Beam(new(-0.022f, 0.095f, 0), new(-0.052f, 0.15f, 0), 0.009f, mane);
        Beam(new(0.052f, 0.09f, 0), new(0.085f, 0.05f, 0), 0.01f, mane);
        // The hooves of a pair are 0.024 apart along x, at 0.062 and 0.038 behind, so the horse
        // seems to walk.
        BothSides(end => BothSides(side =>
            Beam(new(0.042f * end, 0.06f, 0.012f * side), new(0.05f * end + 0.012f * side, 0, 0.012f * side), 0.009f, coat)));
    }
}
