/*
 * Builds a walled castle on a hill and a dragon that circles it. Sculpt places walls, house,
 * towers and flags in a frame raised onto the hill; AddTower serves the wall corners as well as
 * the tall towers. AddDragon draws the dragon around its own middle, and two nested moving parts
 * carry it around the castle.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A white castle with blue spires on a hill, and the dragon that flies around it.</summary>
internal sealed class Castle : LandmarkModel
{
    public override float Clearing => 0.78f;

    protected override void Sculpt()
    {
        Rock(0, -0.03f, 0, 0.7f, 0.13f, Slate, Lawn, taper: 0.92f);
        using (At(0, 0.09f, 0))
        {
            // Six straight walls at 0.42 would need a width of about 0.485 to meet. They are 0.44
            // wide, and the corner towers fill the gaps.
            Around(6, 0.42f, i =>
            {
                Box(0, 0, 0, 0.44f, 0.17f, 0.05f, Stone);
                for (int merlon = -2; merlon <= 2; merlon++)
                    Box(merlon * 0.07f, 0.17f, 0, 0.04f, 0.035f, 0.05f, White);
                // True for walls 0 and 3, which face each other and get the gates. The other four
                // get a banner.
                if (i % 3 == 0)
                    Arch(0, 0, -0.025f, 0.11f, 0.13f, Timber, White);
                else
                    Box(0, 0.05f, -0.028f, 0.06f, 0.11f, 0.005f, Red);
            });
            // The corners of the walls lie at 0.42 / cos 30 = 0.485 and half a step further round,
            // hence the radius of 0.48 and the turn of 30.
            Around(6, 0.48f, _ => AddTower(0, 0, 0.068f, 0.24f), turn: 30);
            House(0, 0, -0.02f, 0.42f, 0.36f, 0.26f, White, Blue);
            AddTower(-0.2f, -0.15f, 0.06f, 0.48f);
            AddTower(0.21f, 0.04f, 0.07f, 0.54f);
            AddTower(-0.02f, 0.1f, 0.095f, 0.68f);
            // Flags stand at the tips of the towers, at tall + 3.5 * radius: 0.48 + 0.21 = 0.69
            // for the second flag. A change to a tower has to be repeated here.
            Flag(-0.02f, 0.99f, 0.1f, Red, 0.75f);
            Flag(-0.2f, 0.69f, -0.15f, Gold, 0.7f);
            Flag(0.21f, 0.78f, 0.04f, Gold, 0.7f);
        }

        // The orbit turns about the centre, and the inner part sets the dragon 0.58 away from it.
        // Without that offset the dragon would turn on the spot.
        Moving(0, 0.62f, 0, Motion.Orbit(Vector3.UnitY, 12, 0.8f), () => Moving(0, 0, -0.58f, Motion.Bob(new(0, 0.03f, 0), 1.2f), AddDragon));
    }

    /// <summary>
    /// Everything follows from radius and tall: the shaft widens near the top, the windows sit
    /// below that, and the roof overhangs at 1.45 times the radius. The gold ball sits just under
    /// the tip.
    /// </summary>
    private void AddTower(float x, float z, float radius, float tall)
    {
        using (At(x, 0, z))
        {
            Lathe(8, White, (radius, 0), (radius, tall - 0.04f), (radius * 1.25f, tall - 0.01f), (radius * 1.25f, tall + 0.02f));
            Around(4, radius, _ => Arch(0, tall - 0.13f, 0, radius * 0.45f, 0.07f, Window));
            Lathe(8, Blue, (radius * 1.45f, tall + 0.02f), (radius * 0.6f, tall + radius * 1.6f), (0, tall + radius * 3.5f));
            Ball(0, tall + radius * 3.4f, 0, 0.014f, Gold);
        }
    }

    private void AddDragon()
    {
        Ball(0, 0, 0, new Vector3(0.085f, 0.038f, 0.04f), Red);
        Beam(new(-0.05f, 0, 0), new(-0.13f, 0.05f, 0.01f), 0.02f, Red, 5);
        Ball(-0.155f, 0.055f, 0.014f, new Vector3(0.045f, 0.024f, 0.026f), Red);
        Line(0.014f, Red, new(0.06f, 0, 0), new(0.15f, -0.015f, 0.02f), new(0.22f, 0.015f, 0.045f));
        Ball(0.23f, 0.02f, 0.048f, 0.022f, Gold);
        BothSides(side =>
        {
            Beam(new(-0.14f, 0.065f, 0.014f + side * 0.012f), new(-0.11f, 0.1f, 0.014f + side * 0.02f), 0.006f, Gold);
            // The wings are hinged at the back. The sign of the side mirrors the swing, so both
            // beat upwards together.
            Moving(0, 0.02f, 0, Motion.Swing(new(side * 32, 0, 0), 1.2f), () =>
                Sheet(Orange, new(0.05f, 0, 0), new(-0.04f, 0, 0), new(-0.07f, 0.03f, side * 0.11f), new(0.04f, 0.05f, side * 0.22f)));
        });
    }
}
