/*
 * Builds a windmill, its granary and a threshing floor on three tiles, with a white fence for the
 * rim. The mill is stacked from the ground up with heights written out by hand, so a change to one
 * level means moving those above it. The sails are the mill's moving part and share a tilted frame
 * with their axle.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A tower mill with six sails, joined to its granary by a loft.</summary>
internal sealed class GreatWindmill : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddMill);
        On(1, 0, AddGranary);
        On(0, 1, AddThreshingFloor);
    }

    protected override void AddRim(float length) => Fence(length, White);

    private void AddMill()
    {
        Battlements(0, 0, 0, 0.85f, 2, 0.8f, Clay);
        Drum(0.42f, 0.55f, 0.03f, Plank);
        // The deck starts at 0.42 and is 0.03 thick, so the railing stands on it at 0.45.
        Railing(0.45f, 0.53f, White, 16);
        Striped(12, White, Cream, (0.38f, 0.4f), (0.25f, 1.3f));
        Dome(1.3f, 0.3f, 0.32f, Red);
        Banner(0, 1.6f, 0, Blue);
        // The tower narrows from 0.38 to 0.25; at height 0.75 it is about 0.33 wide from the axis,
        // which is the radius used for the windows.
        Around(4, 0.33f, _ => Arch(0, 0, 0, 0.08f, 0.15f, Window, Red), 0.75f);
        Arch(0, 0, -0.42f, 0.16f, 0.26f, Timber, White);
        using (At(0, 1.32f, -0.4f, pitch: 14))
        {
            Beam(new(0, 0, 0.2f), new(0, 0, -0.05f), 0.06f, Gold, 8);
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitZ, 11), () => Spokes(6, i =>
            {
                Box(0, 0, 0, 0.03f, 0.82f, 0.03f, Timber);
                // Colours alternate by index, so an even number of sails is needed to keep two
                // equal ones from meeting.
                Box(0.1f, 0.2f, 0.005f, 0.19f, 0.6f, 0.008f, i % 2 == 0 ? White : Red);
                Along(0.6f, 0.1f, y => Box(0.1f, 0.5f + y, 0, 0.2f, 0.01f, 0.024f, Plank));
            }));
        }
    }

    private void AddGranary()
    {
        Wing(0, 0, 0.15f, 0.95f, 3, 0.55f, Gold, Red);
        // The loft spans x from -1.35 to -0.45 and so bites 0.025 into the granary, which begins
        // at -0.475.
        Wing(-0.9f, 0.2f, 0.15f, 0.9f, 1, 0.28f, White, Teal);
        Tank(0.5f, 0, -0.22f, 0.19f, 0.7f, White, Teal);
        Cargo(-0.2f, 0, -0.35f, Cream);
        Bed(-0.85f, -0.2f, 0.6f, 0.2f, Red);
        Bed(-0.85f, 0.6f, 0.7f, 0.25f, Violet);
    }

    private void AddThreshingFloor()
    {
        Drum(0, 0.46f, 0.004f, Cream, 16);
        Tank(0, 0, 0, 0.14f, 0.16f, Gold, Sandstone);
        Parade(0, 0, 0.33f, 2, 1.7f, _ => Horse(Timber, Cream));
        Grove(PropKinds.HayBale, 9, 0.62f);
    }
}
