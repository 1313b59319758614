/*
 * Builds a cathedral along the x axis from tile -2 to tile 1, with a churchyard and a barn beside
 * it. The crossing and nave share AddBays, which makes the long body with its buttresses, and the
 * crossing and west end share AddRoseFront. The end tiles shift their naves by 0.4 towards the
 * middle so that the body runs on without a gap.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A cathedral four hexes long, with twin towers, flying buttresses and a tall spire.</summary>
internal sealed class Cathedral : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddCrossing);
        On(-1, 0, AddNave);
        On(-2, 0, AddTwinTowers);
        On(1, 0, AddChoir);
        On(0, 1, AddChurchyard);
        On(0, -1, AddTitheBarn);
    }

    private void AddCrossing()
    {
        AddBays(1.74f);
        Steeple(0, 0.9f, 0, 0.42f, 4, Cream, Teal);
        using (At(0, 0, 0, yaw: 90))
        {
            Nave(0, 1.4f, 0.55f, Cream, Blue);
        }

        // The transept is 1.4 long and ends at 0.7, so a radius of 0.72 sets the two opposite
        // fronts just outside its ends.
        Around(2, 0.72f, _ => AddRoseFront());
    }

    private void AddRoseFront()
    {
        Box(0, 0, 0, 0.5f, 0.8f, 0.03f, White);
        Arch(0, 0, -0.016f, 0.18f, 0.3f, Red, Gold);
        BothSides(side => Tower(side * 0.29f, 0, 0.04f, 0.06f, 0.9f, White, Teal));
        using (At(0, 0.57f, -0.02f))
        {
            Hoop(0.18f, 0.02f, Gold);
            // Ten panes cover 36 degrees each. At a height of 0.17 half a pane needs 0.17 *
            // tan(18) = 0.055, so 0.056 closes the gaps. The hoop lies outside the moving part and
            // stays still.
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitZ, 30), () =>
                Spokes(10, i => Sheet(Festive(i), Vector3.Zero, new(-0.056f, 0.17f, 0), new(0.056f, 0.17f, 0))));
        }
    }

    private void AddBays(float length)
    {
        Nave(0, length, 0.55f, Cream, Blue);
        Hall(0, 0, 0, length, 0.32f, 0.85f, White, Violet, 0.2f);
        Box(0, 0.32f, 0, length, 0.015f, 0.88f, Blue);
        // Both lengths in use, 1.74 and 1.73, round to five bays. In each bay a sloping beam joins
        // the wall to a pinnacle at the same x.
        Along(length, 0.35f, x => BothSides(side =>
        {
            Beam(new(x, 0.42f, side * 0.5f), new(x, 0.72f, side * 0.27f), 0.025f, White);
            using (At(x, 0, side * 0.5f))
            {
                Drum(0, 0.04f, 0.5f, White, 4);
                Lathe(4, Teal, (0.05f, 0.5f), (0, 0.7f));
            }
        }));
    }

    private void AddNave() => AddBays(1.73f);

    private void AddTwinTowers()
    {
        Nave(0.4f, 0.95f, 0.55f, Cream, Blue);
        BothSides(side => Steeple(0.05f, 0, side * 0.42f, 0.42f, 7, Cream, Teal));
        // A count of one uses Around just to place and turn a single front, so that it faces along
        // the nave between the towers.
        Around(1, 0.2f, _ => AddRoseFront(), turn: 90);
        Crowd(-0.5f, 0, 8);
        Birds(1.9f);
    }

    private void AddChoir()
    {
        Nave(-0.4f, 0.95f, 0.55f, Cream, Blue);
        Tower(0.1f, 0, 0, 0.3f, 0.82f, Cream, Blue);
        Around(3, 0.5f, _ => Tower(0, 0, 0, 0.13f, 0.35f, White, Teal), turn: 30);
        Crowd(-0.45f, -0.48f, 4);
    }

    private void AddChurchyard()
    {
        Grove(PropKinds.Cypress, 9, 0.58f, 1.5f);
        Kiosk(0, 0, 0, 0.18f, Teal);
        Parade(0, 0, 0.34f, 8, 1.3f, i => Person(0, 0, 0, i == 0 ? Red : White));
    }

    private void AddTitheBarn()
    {
        Barn(-0.2f, 0, 0.5f, 0.7f, Plank, Red);
        Road(0.2f, -0.4f, 0.866f, 0.8f, 0.22f, Cream);
        Avenue(PropKinds.HayBale, 0, -0.52f, 0.7f);
        Stall(0.42f, 0.1f, Blue);
    }
}
