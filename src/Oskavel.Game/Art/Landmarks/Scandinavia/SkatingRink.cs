/*
 * Builds a round rink with a rail, lamps and a tree, and lets two rings of skaters circle in
 * opposite directions. Both rings use AddSkater; the orbits alone make them differ.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>Skaters who circle a tree full of lights.</summary>
internal sealed class SkatingRink : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.68f, Color.Lerp(Ice, Pool, 0.45f), Snow);
        // The profile goes up the outer face, over the top and down the inner face, which gives a
        // rail 0.03 thick and 0.055 high.
        Striped(24, Red, White, (0.67f, 0), (0.67f, 0.055f), (0.64f, 0.055f), (0.64f, 0));
        Band(0.003f, 0.455f, 0.47f, Spray, 18);
        Around(6, 0.68f, _ => Put(PropKinds.StreetLamp, 0, 0, 0, 1.5f), turn: 30);
        Dome(0, 0.24f, 0.06f, Snow);
        YuleTree(0, 0, 0.92f);
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 11), () => Around(5, 0.53f, _ => AddSkater()));
        // The negated axis turns this ring the other way. With radii of 0.39 and 0.53 the rings
        // pass each other at a distance.
        Moving(0, 0, 0, Motion.Orbit(-Vector3.UnitY, 8), () => Around(3, 0.39f, _ => AddSkater()));
    }

    /// <summary>
    /// Inside Around, -Z points outwards, so the pitch leans a skater towards the centre, as in a
    /// curve. The beam is in the same frame and tilts along.
    /// </summary>
    private void AddSkater()
    {
        using (At(0, 0.015f, 0, pitch: 14))
        {
            Put(PropKinds.Villager, 0, 0, 0, 1.3f);
            Beam(new(0, 0.075f, -0.06f), new(0, 0.075f, 0.06f), 0.009f, White);
        }
    }
}
