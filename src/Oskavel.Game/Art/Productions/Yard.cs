using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Productions;

/// <summary>
/// The round floor with its bunting by which every production is known: paved on land, a deck on piles in water. It widens
/// and gains a mast with each level.
/// </summary>
internal sealed class Yard(CoverTypes cover, int level)
{
    private const int Sides = 12;
    private const float Reach = 0.64f;

    private static readonly Color[] Bunting = [Color.Parse("F2542D"), Color.Parse("FFD23F"), Color.Parse("3FA9E0"), Color.White];

    public int Level => level;

    /// <summary>The size of the yard and of all that stands on it.</summary>
    public float Scale => 1 + 0.024f * level;

    public float Radius => Reach * Scale;

    /// <summary>Just above the crops and hills of the cover.</summary>
    public float Height => cover switch
    {
        CoverTypes.Mountain or CoverTypes.Crystal => 0.125f,
        CoverTypes.Sand => 0.09f,
        CoverTypes.Field => 0.065f,
        _ => 0.035f,
    };

    /// <summary>The sculptor must stand at the middle of the floor.</summary>
    public void Sculpt(Sculptor s)
    {
        if (cover is CoverTypes.Water or CoverTypes.Swamp)
            AddDeck(s);
        else
            AddPaving(s);
        AddBunting(s);
    }

    private static void AddPaving(Sculptor s)
    {
        Color kerb = Sculptor.Shade(s.Palette.Street, 0.3f), floor = Sculptor.Shade(Color.Lerp(s.Palette.Street, s.Palette.Earth, 0.45f), -0.16f);
        s.Hewn(Sides, [new(-0.14f, Reach + 0.03f, kerb), new(0, Reach, Sculptor.Shade(kerb, -0.12f)), new(0, Reach - 0.045f, kerb)], 0);
        s.Hewn(Sides, [new(0, Reach - 0.045f, kerb), new(0.002f, Reach - 0.045f, floor)], 0);
    }

    private static void AddDeck(Sculptor s)
    {
        const int Planks = 11;
        const float Wide = 2 * Reach / Planks;
        Color wood = Color.Lerp(s.Palette.Wood, s.Palette.Street, 0.5f);
        for (int i = 0; i < Planks; i++)
        {
            float z = (i + 0.5f) * Wide - Reach, half = MathF.Sqrt(Reach * Reach - z * z);
            s.Block(new Vector3(0, -0.025f, z), new Vector3(2 * half, 0.025f, Wide - 0.008f), Sculptor.Shade(wood, i % 2 * -0.08f));
            for (int end = -1; i % 2 == 0 && end <= 1; end += 2)
                s.Block(new Vector3(half * end, -0.13f, z), new Vector3(0.035f, 0.16f, 0.035f), s.Palette.Trunk);
        }
    }

    /// <summary>The masts stand towards the corners of the tile, so that a road can arrive at every side.</summary>
    private void AddBunting(Sculptor s)
    {
        const int Flags = 5;
        var up = new Vector3(0, 0.24f, 0);
        for (int mast = 0; mast <= level + 1; mast++)
        {
            Vector3 top = Foot(mast) + up, last = Foot(mast - 1) + up;
            if (mast < 6)
            {
                Trees.Pole(s, Foot(mast), top, 0.012f, 0.009f, s.Palette.Wood);
                Fittings.Knob(s, top, 0.02f);
            }

            for (int i = 0; mast > 0 && i < Flags; i++)
            {
                Vector3 one = Hang(i), other = Hang(i + 1);
                s.Pennant(
                    one, other, (one + other) / 2 * new Vector3(1.06f, 1, 1.06f) - Vector3.UnitY * 0.075f,
                    Bunting[(mast + i) % Bunting.Length]);
            }

            Vector3 Hang(int i) => Vector3.Lerp(last, top, (float)i / Flags) - Vector3.UnitY * (0.007f * i * (Flags - i));
        }

        static Vector3 Foot(int mast) => HexCoord.CornerVector((mast + 4) % 6).ConvertToVector3() * (Reach - 0.02f);
    }
}
