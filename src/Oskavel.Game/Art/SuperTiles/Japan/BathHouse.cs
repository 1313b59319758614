/*
 * Builds the model of a hot-spring inn from helpers inherited from SuperBuilding. Sculpt hands one
 * builder to On for each of three positions: spring at the centre, inn and garden beside it. Each
 * builder works in its own local coordinates and keeps no state for the others, while AddRim
 * supplies the wall for an edge of given length.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A tall wooden inn over a hot spring, with a bamboo garden.</summary>
internal sealed class BathHouse : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddSpring);
        On(0, 1, AddInn);
        On(1, 0, AddGarden);
    }

    protected override void AddRim(float length) => GardenWall(length);

    private void AddSpring()
    {
        Drum(0, 0.62f, 0.1f, Shade(Teal, 0.5f), 14);
        // The size cycles through 0.16, 0.20 and 0.24 while the shade alternates between 0 and
        // 0.25, so the look of the stones repeats only after six.
        Around(14, 0.64f, i => Rock(0, -0.02f, 0, 0.15f, 0.16f + i % 3 * 0.04f, Shade(Slate, i % 2 * 0.25f)));
        Around(4, 0.33f, i =>
        {
            Person(0, 0.04f, 0, Cream);
            Sculptor.Smoke(new(0.12f, 0.12f, 0), 0.09f);
        });
        Around(4, 0.24f, _ => Box(0, 0.1f, 0, 0.03f, 0.38f, 0.03f, Vermilion), turn: 45);
        Eaves(0, 0.47f, 0, 0.56f, 0.2f, 0.56f, Verdigris, Gold);
    }

    private void AddInn()
    {
        StoneBase(0, 0, 0.46f, 0.14f);
        using (At(0, 0.14f, 0, size: 1.15f))
        {
            Tiers(0, 0, 0, 0.85f, 4, 0.62f, Vermilion, Lamp, Verdigris, Gold);
            // Each higher row is narrower and further back, in step with the tapering storeys: row
            // 0 is 0.9 wide at z -0.44, row 2 is 0.7 wide at z -0.366.
            for (int i = 0; i < 3; i++)
                Along(0.9f - i * 0.1f, 0.2f, x => PaperLantern(x, 0.15f + i * 0.24f, -0.44f + i * 0.037f, i == 0 ? White : Red));
        }

        Beam(new(-0.62f, 0, 0.25f), new(-0.62f, 1.3f, 0.25f), 0.06f, Clay, 8);
        Sculptor.Smoke(new(-0.62f, 1.33f, 0.25f), 0.11f);
    }

    private void AddGarden()
    {
        Avenue(PropKinds.Bamboo, 0.25f, 0.36f, 0.8f, 1.6f);
        Put(PropKinds.CherryTree, 0.42f, 0, -0.15f, 1.8f);
        Put(PropKinds.StoneLantern, -0.45f, 0, -0.2f, 1.8f);
        Box(-0.05f, 0, -0.36f, 0.36f, 0.07f, 0.13f, Red);
        Moving(-0.1f, 0, -0.2f, Motion.Spin(Vector3.UnitY, 14), () => Parasol(0.25f));
    }
}
