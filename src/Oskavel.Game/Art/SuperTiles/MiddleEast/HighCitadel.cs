/*
 * Models a hill fortress with a keep, a bastion, a signal tower, a ramp and an outer gate. Sculpt
 * places these through On. The three high parts follow one pattern: a rock first, then walls sunk
 * about 0.02 into its top, then whatever crowns them, so each height depends on the one below.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A citadel on a ridge of rock, reached by a ramp on arches.</summary>
internal sealed class HighCitadel : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddKeep);
        On(1, 0, AddBastion);
        On(-1, 0, AddSignalTower);
        On(0, -1, AddRamp);
        On(1, -1, AddOuterGate);
    }

    protected override void AddRim(float length) => Rampart(length, 0.14f, Sandstone);

    private void AddKeep()
    {
        Rock(0, 0, 0.05f, 0.78f, 0.5f, Clay, Sandstone, 0.9f);
        Battlements(0, 0.48f, 0.1f, 1, 3, 0.8f, Cream);
        OnionDome(0, 1.08f, 0.1f, 0.34f, Teal);
        Portal(0, 0.48f, -0.36f, 0.45f, 0.6f, Red);
        BothSides(side => Minaret(side * 0.52f, 0.48f, -0.28f, 1, Gold));
        BothSides(side => Battlements(side * 0.95f, 0, 0.1f, 1, 4, 0.3f, Sandstone));
    }

    private void AddBastion()
    {
        Rock(0, 0, 0, 0.7f, 0.4f, Clay, Sandstone, 0.85f);
        Battlements(0, 0.38f, 0, 0.75f, 3, 0.7f, Sandstone);
        // The kiosks and the banner start at 0.98, the top of three storeys of 0.2 above 0.38.
        Around(4, 0.42f, _ => Kiosk(0, 0, 0, 0.11f, Red), 0.98f, turn: 45);
        Banner(0, 0.98f, 0, Red, 0.6f);
    }

    private void AddSignalTower()
    {
        Rock(0, 0, 0, 0.7f, 0.45f, Clay, Sandstone);
        Battlements(0, 0.43f, 0, 0.6f, 2, 0.6f, Sandstone);
        // Starts at 0.83, which is 0.43 plus two storeys of 0.2; three more reach 1.43, where the
        // fire burns.
        Battlements(0, 0.83f, 0, 0.38f, 3, 0.38f, Cream);
        Fire(0, 1.43f, 0, 3.2f);
        Sculptor.Smoke(new(0, 1.85f, 0), 0.12f);
    }

    private void AddRamp()
    {
        using (At(0.2f, 0, 0.3f, yaw: 35))
        {
            // The arches climb with z, from 0.29 in the middle to about 0.54 at z 0.75. The next
            // line repeats the same run, spacing and height formula so that the walkers stand on
            // top; keep the two in step.
            Along(1.5f, 0.25f, z => Hall(0, 0, z, 0.34f, 0.29f + z * 0.33f, 0.25f, Cream, Window, 0.22f));
            Along(1.5f, 0.25f, z => Person(0, 0.29f + z * 0.33f, z, Red));
        }

        Put(PropKinds.Palm, -0.45f, 0, 0.2f, 1.6f);
        Road(-0.1f, -0.35f, 1.7f, -0.35f, 0.22f, Cream);
    }

    private void AddOuterGate()
    {
        Portal(0, 0, -0.6f, 0.55f, 0.55f, Blue);
        BothSides(side => Tower(side * 0.42f, 0, -0.45f, 0.14f, 0.55f, Sandstone, Teal));
        Parade(0, 0.15f, 0.36f, 4, 1.2f, Camel);
    }
}
