/*
 * Builds a farm under glass, with turbines, solar panels and flower beds in the cells around a
 * large dome. AddDome makes the big dome and the small one from the same unit-sized mesh, scaled
 * by At, so its frames and entrance grow with the radius. Inside it, Corner gives the mesh points
 * and Pane the glass colours.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>Glass domes between turbines, solar panels and beds of flowers.</summary>
internal sealed class DomeFarm : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, () =>
        {
            AddDome(0, 0.05f, 0.68f);
            // The dome's tip lies at 1.1 * 0.68 = 0.748, so a banner starting at 0.74 is rooted in
            // it.
            Banner(0, 0.74f, 0.05f, Coral);
        });
        On(1, 0, () =>
        {
            AddDome(-0.3f, 0.15f, 0.42f);
            Turbine(0.42f, 0.1f, 1.15f, 0.1f);
            Put(PropKinds.Tractor, 0.1f, 0, -0.45f, 2, 15);
        });
        On(-1, 0, () =>
        {
            Turbine(-0.1f, 0.35f, 1.3f, 0);
            BothSides(row => Along(1.1f, 0.36f, x => Put(PropKinds.SolarArray, x, 0, row * 0.19f - 0.15f, 1.6f)));
        });
        On(1, -1, () =>
        {
            for (int row = 0; row < 4; row++)
                Bed(0, row * 0.22f - 0.4f, 1, 0.13f, row % 2 == 0 ? Violet : Festive(row));
            Put(PropKinds.Greenhouse, 0, 0, 0.55f, 1.8f);
        });
    }

    protected override void AddRim(float length) => Fence(length, White);

    /// <summary>Half a sphere of triangular panes in white frames.</summary>
    private void AddDome(float x, float z, float radius)
    {
        const int Sides = 10, Rings = 3;
        using (At(x, 0, z, size: radius))
        {
            Drum(0, 1, 0.1f, White, 2 * Sides);
            for (int ring = 0; ring < Rings; ring++)
            {
                for (int side = 0; side < Sides; side++)
                {
                    // Side + 1 may reach Sides without wrapping, since that angle is one full turn
                    // past side 0 and gives the same point.
                    Vector3 left = Corner(ring, side), right = Corner(ring, side + 1), above = Corner(ring + 1, side);
                    Sheet(Pane(ring), left, right, above);
                    // Only the upright triangles are framed. The edges of an inverted pane belong
                    // to its own, the next and the upper upright neighbours, so framing it too
                    // would draw them twice.
                    Line(0.018f, White, left, right, above, left);
                    // The top ring has no inverted panes: its upper corners all meet at the tip,
                    // and these triangles would have no area.
                    if (ring + 1 < Rings)
                        Sheet(Pane(ring), right, Corner(ring + 1, side + 1), above);
                }
            }

            Glazed(0, 0, -0.95f, 0.4f, 2, 0.25f, Coral);
        }

        Color Pane(int ring) => Sculptor.Vary(Color.Lerp(Teal, Spray, 0.2f + ring * 0.22f), 0.12f);

        // Rings climb a quarter circle, with ring 1 at height 0.5 and reach 0.87, and ring 3 at
        // height 1 and reach practically 0. Each ring is turned half a side, 18 degrees, so that
        // corners sit above the middle of the edges below. The added 0.1 is the height of the base
        // drum.
        static Vector3 Corner(int ring, int side)
        {
            (float height, float reach) = MathF.SinCos(MathF.PI / 2 * ring / Rings);
            (float sin, float cos) = MathF.SinCos(MathF.Tau * (side + ring * 0.5f) / Sides);
            return new Vector3(cos * reach, 0.1f + height, sin * reach);
        }
    }
}
