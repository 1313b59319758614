/*
 * Builds a kiosk with parasols and visitors that stand still, and above it a cone with scoops that
 * turns as one piece. Whatever should turn belongs inside the Moving call, where heights count
 * from 0.2 and not from the ground.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A round kiosk under a giant cone that turns.</summary>
internal sealed class IceCreamParlour : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.62f, Shade(Teal, 0.55f), White);
        Lathe(16, Pink, (0.25f, 0), (0.25f, 0.09f), (0.28f, 0.09f), (0.28f, 0.105f), (0, 0.105f));
        Drum(0.1f, 0.21f, 0.13f, Window, 16);
        Around(8, 0.24f, _ => Box(0, 0.1f, 0, 0.018f, 0.13f, 0.018f, White));
        Striped(16, Coral, White, (0.33f, 0.19f), (0.33f, 0.22f), (0.1f, 0.31f), (0, 0.31f));
        Around(4, 0.48f, _ => Put(PropKinds.Parasol, 0, 0, 0, 1.15f), turn: 45);
        Around(5, 0.4f, _ => Put(PropKinds.Passerby, 0, 0, 0, 1.2f));
        Moving(0, 0.2f, 0, Motion.Spin(Vector3.UnitY, 9), () =>
        {
            // The cone's narrow end starts inside the roof. Where it comes out, at 0.31, it is
            // about 0.06 wide in radius and fits the roof's flat top of 0.1.
            Striped(12, Sandstone, Plank, (0.02f, 0), (0.17f, 0.38f));
            Lathe(12, Sandstone, (0.185f, 0.36f), (0.185f, 0.41f), (0, 0.41f));
            Ball(-0.085f, 0.5f, 0, 0.145f, Pink);
            Ball(0.095f, 0.5f, 0, 0.14f, Shade(Teal, 0.45f));
            Ball(0, 0.68f, 0, 0.135f, White);
            // At 0.115 out and 0.735 up the sprinkles lie on the skin of the top scoop, so they
            // must move with it.
            Around(7, 0.115f, i => Ball(0, i % 2 * 0.035f, i % 2 * 0.02f, 0.016f, Festive(i)), 0.735f);
            Ball(0, 0.84f, 0, 0.045f, Red);
            Beam(new(0.06f, 0.66f, 0.03f), new(0.17f, 0.81f, 0.05f), 0.022f, Timber, 6);
        });
    }
}
