/*
 * Builds a rowed dragon ship that rocks on the water. Sculpt turns and rocks the whole ship,
 * AddShip makes hull, shields, oars and both ends, and AddSail adds mast and sail. The hull has no
 * stored shape: the local functions Rail and Keel compute its points, and planks, deck and shields
 * take their places from them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A dragon ship with shields along its rails, rowed under a striped sail.</summary>
internal sealed class Longship : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        // The fixed yaw lies outside the motion, so the ship rocks about its own length and
        // breadth and not about the axes of the tile.
        using (At(0, 0, 0, yaw: -28))
            Moving(0, 0, 0, Motion.Swing(new(3, 0, 2), 4), AddShip);
    }

    private void AddShip()
    {
        const int Frames = 8;
        BothSides(side =>
        {
            for (int i = 0; i < Frames; i++)
            {
                // The eight frames run from -1 at one end to 1 at the other in steps of 0.25.
                // Neighbours share their points, so the planks join.
                Vector3 one = Rail(2f * i / Frames - 1, side), next = Rail(2f * (i + 1) / Frames - 1, side);
                Sheet(Tar, one, next, Keel(next), Keel(one));
                // The deck goes from the rail to the middle line at the height of the rail, where
                // it meets the deck of the other side.
                Sheet(Plank, one, next, next with { Z = 0 }, one with { Z = 0 });
                Beam(one, next, 0.016f, Clay);
            }

            for (int i = 0; i < 7; i++)
            {
                // Seven shields stand from -0.6 to 0.6, clear of the narrow ends, and are pushed
                // outwards so that they don't sink into the planks.
                Vector3 place = Rail(i * 0.2f - 0.6f, side), outwards = new(0, 0, side * 0.028f);
                Beam(place, place + outwards, 0.05f, Painted(i), 8);
                Ball(place.X, place.Y, place.Z + outwards.Z, 0.016f, White);
            }

            // The sign of the side mirrors the angle, so both banks of oars dip at the same time.
            Moving(0, 0.09f, side * 0.15f, Motion.Swing(new(side * 12, 0, 0), 2), () =>
            {
                for (int i = 0; i < 6; i++)
                    Beam(new(i * 0.115f - 0.29f, 0, 0), new(i * 0.115f - 0.24f, -0.08f, side * 0.25f), 0.011f, Plank);
            });
        });
        using (At(-0.55f, 0.24f, 0, yaw: 90))
            DragonHead(0.26f, Tar);
        Line(0.028f, Tar, new(0.54f, 0.2f, 0), new(0.66f, 0.36f, 0), new(0.63f, 0.47f, 0), new(0.55f, 0.45f, 0));
        BothSides(end => Put(PropKinds.Villager, end * 0.33f, 0.16f, 0, 1.2f));
        AddSail();

        // The square of along draws the ends up and in. Amidships the rail is 0.13 high and 0.185
        // out, at 0.5 it is 0.16 high and 0.14 out, and at the ends 0.25 high and 0.005 out, where
        // the two sides almost meet.
        static Vector3 Rail(float along, int side) => new(along * 0.58f, 0.13f + along * along * 0.12f, side * (0.185f - along * along * 0.18f));

        // Derived from the rail, so a change to Rail reshapes the bottom as well; only the depth
        // is fixed.
        static Vector3 Keel(Vector3 rail) => new(rail.X * 0.8f, -0.04f, rail.Z * 0.55f);
    }

    private void AddSail()
    {
        // An odd number makes both outer strips red.
        const int Cloths = 7;
        Beam(new(0, 0.1f, 0), new(0, 0.9f, 0), 0.017f, Tar, 6);
        Flag(0, 0.87f, 0, Gold, 0.9f);
        // Only the yard and the cloth turn with this yaw. The mast stands on the axis and needs no
        // turn.
        using (At(0, 0, 0, yaw: 48))
        {
            Beam(new(-0.35f, 0.82f, -0.025f), new(0.35f, 0.82f, -0.025f), 0.013f, Tar);
            for (int i = 0; i < Cloths; i++)
            {
                float one = 0.64f * i / Cloths - 0.32f, next = one + 0.64f / Cloths;
                Color cloth = i % 2 == 0 ? Red : White;
                // The two sheets share the edge at height 0.55, which lies furthest forward, at
                // -0.13. That makes the belly of the sail, so move the edge in both.
                Sheet(cloth, new(one, 0.81f, -0.03f), new(next, 0.81f, -0.03f), new(next, 0.55f, -0.13f), new(one, 0.55f, -0.13f));
                Sheet(cloth, new(one, 0.55f, -0.13f), new(next, 0.55f, -0.13f), new(next, 0.32f, -0.09f), new(one, 0.32f, -0.09f));
            }
        }
    }
}
