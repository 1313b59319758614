/*
 * Sculpts a slab of cliff with uneven rocks around it and sets the same temple front against both
 * of its faces. AddFront works from the foot of the wall, with -z leading away from the rock.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A temple with columns, cut into both faces of a rose-red cliff, with fires on its stairs.</summary>
internal sealed class RockTemple : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Color cliff = Color.Parse("B85F52");
        Floor(0.66f, Sandstone, cliff, 12);
        Box(0, 0, 0, 0.7f, 0.86f, 0.26f, Shade(cliff, -0.2f));
        BothSides(side =>
        {
            // Adding the side to the height makes the rocks unequal, here 0.64 and 0.8 tall, so
            // the cliff does not look mirrored.
            Rock(side * 0.46f, -0.1f, 0, 0.25f, 0.72f + side * 0.08f, cliff, Clay);
            Rock(side * 0.37f, 0.3f, 0, 0.17f, 0.53f - side * 0.03f, Shade(cliff, 0.08f), Clay, taper: 0.85f);
            Rock(side * 0.14f, 0.8f, 0, 0.2f, 0.13f + side * 0.02f, cliff, Clay, taper: 0.8f);
        });
        // The distance is half the depth of the slab, which puts the origin of each front exactly
        // on its face.
        Around(2, 0.13f, _ => AddFront());
    }

    private void AddFront()
    {
        Color stone = Color.Parse("FFEBD2");
        // Each step is 0.06 less deep and its centre moves back by 0.03, so all end at the wall
        // while the front edges recede from -0.34 to -0.22. Their top at 0.075 carries the door
        // and the lower columns.
        for (int step = 0; step < 3; step++)
            Box(0, step * 0.025f, -0.17f + step * 0.03f, 0.58f, 0.025f, 0.34f - step * 0.06f, Shade(stone, step * 0.1f - 0.1f));
        Arch(0, 0.075f, 0, 0.12f, 0.26f, Lamp);
        BothSides(side =>
        {
            AddColumn(side * 0.09f, 0.075f, -0.15f, 0.3f);
            AddColumn(side * 0.23f, 0.075f, -0.15f, 0.3f);
            AddColumn(side * 0.22f, 0.42f, -0.07f, 0.26f);
            Box(side * 0.21f, 0.68f, -0.05f, 0.12f, 0.05f, 0.12f, stone);
            using (At(side * 0.24f, 0, -0.41f))
                Lathe(6, Gold, (0.04f, 0), (0.018f, 0.05f), (0.058f, 0.1f), (0, 0.1f));
            Fire(side * 0.24f, 0.1f, -0.41f, 1.35f);
        });
        Box(0, 0.375f, -0.09f, 0.56f, 0.045f, 0.19f, stone);
        using (At(0, 0.42f, -0.12f, yaw: 90))
            Houses.Gable(Sculptor, default, new Vector3(0.1f, 0, 0.36f), 0.09f, Teal, stone);
        // The kiosk stands on the upper floor at 0.42, with its back sunk into the rock.
        using (At(0, 0.42f, -0.02f))
        {
            Striped(16, stone, Teal, (0.09f, 0), (0.09f, 0.27f));
            Lathe(12, stone, (0.115f, 0.27f), (0.115f, 0.3f), (0, 0.38f));
            Ball(0, 0.4f, -0.01f, 0.036f, Gold);
        }

        void AddColumn(float x, float y, float z, float tall)
        {
            using (At(x, y, z))
                Lathe(8, stone, (0.034f, 0), (0.025f, 0.025f), (0.022f, tall - 0.03f), (0.036f, tall));
        }
    }
}
