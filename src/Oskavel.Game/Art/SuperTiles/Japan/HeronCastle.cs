/*
 * Models a castle as a central keep with two turrets, a bridge, a koi pond and two gardens around
 * it. Sculpt assigns these to positions through On, using lambdas where one builder serves two
 * places with a different argument. AddKeep and AddTurret both stack Tiers on a StoneBase, so the
 * heights passed to the two calls have to agree.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A white keep on walls of stone, with turrets, a moat and cherry gardens.</summary>
internal sealed class HeronCastle : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddKeep);
        // The argument is the x direction back to the centre: the turret at 1 gets -1, which puts
        // its connecting wall at x -0.75.
        On(1, 0, () => AddTurret(-1));
        On(-1, 0, () => AddTurret(1));
        On(0, -1, AddBridge);
        On(1, -1, () => KoiRound(0, 0.005f, 0, 0.45f, 6));
        On(0, 1, () => AddGarden(PropKinds.CherryTree));
        On(-1, 1, () => AddGarden(PropKinds.Maple));
    }

    protected override void AddRim(float length) => GardenWall(length);

    private void AddKeep()
    {
        StoneBase(0, 0.05f, 0.58f, 0.42f);
        // Lifts the keep by 0.42, the height of its base, and scales what is drawn inside by 1.3;
        // the heights below are therefore local.
        using (At(0, 0.42f, 0.05f, size: 1.3f))
        {
            Tiers(0, 0, 0, 0.86f, 5, 0.72f, White, Slate, DarkTiles, White);
            for (int i = 0; i < 3; i++)
            {
                // The quarter turn points the gables to the front. They shrink with the storeys,
                // from 0.88 wide at y 0.24 to 0.70 at y 0.72.
                using (At(0, 0.24f + i * 0.24f, 0, yaw: 90))
                    Houses.Gable(Sculptor, Vector3.Zero, new(0.88f - i * 0.09f, 0, 0.42f - i * 0.06f), 0.17f, White, DarkTiles);
            }

            BothSides(side => Line(0.022f, Gold, new(side * 0.05f, 1.41f, 0), new(side * 0.11f, 1.45f, 0), new(side * 0.08f, 1.54f, 0)));
        }

        Birds(2.2f);
    }

    private void AddTurret(int towardsKeep)
    {
        StoneBase(0, 0, 0.38f, 0.3f);
        Tiers(0, 0.3f, 0, 0.66f, 3, 0.56f, White, Slate, DarkTiles, White);
        Box(towardsKeep * 0.75f, 0, 0, 0.9f, 0.28f, 0.4f, Stone);
        Tiers(towardsKeep * 0.75f, 0.28f, 0, 0.9f, 1, 0.3f, White, Slate, DarkTiles, White);
        Along(0.7f, 0.23f, x => Streamer(x, -0.56f, Red));
    }

    private void AddBridge()
    {
        Rock(-0.2f, -0.02f, -0.35f, 0.3f, 0.17f, Slate, Lawn, 0.9f);
        Put(PropKinds.CloudPine, -0.35f, 0.15f, -0.3f, 1.8f);
        using (At(0.17f, 0.15f, 0.3f, yaw: -60))
            ArchedBridge(1.25f, 0.2f, 0.3f);
    }

    private void AddGarden(PropKinds tree)
    {
        Grove(tree, 6, 0.5f, 1.7f);
        Put(PropKinds.CloudPine, 0, 0, 0, 2.4f);
    }
}
