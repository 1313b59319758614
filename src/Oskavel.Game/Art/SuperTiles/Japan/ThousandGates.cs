/*
 * Models a pilgrim way of red gates leading to a shrine on a rock, with a pagoda rock and a
 * volcano beside it. Sculpt places five parts through On. AddApproach draws a level row of gates
 * and AddStairs a climbing one, while AddShrine and AddPagodaRock set their buildings slightly
 * into the rock tops to leave no gap.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A way through countless red gates that climbs to a shrine below a snowy peak.</summary>
internal sealed class ThousandGates : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddShrine);
        On(1, 0, AddPagodaRock);
        On(-1, 0, () => Put(PropKinds.Volcano, 0, 0.05f, 0, 2.3f));
        On(0, -1, AddStairs);
        On(1, -1, AddApproach);
    }

    protected override void AddRim(float length) => Fence(length, Vermilion);

    private void AddShrine()
    {
        Rock(0, 0, 0, 0.8f, 0.55f, Slate, Lawn, 0.9f);
        Tiers(0.05f, 0.53f, 0.15f, 0.85f, 2, 0.5f, Vermilion, White, Verdigris, Gold);
        // Lifts the lantern and petals to 0.53, the level of the shrine floor.
        using (At(0, 0.53f, 0))
        {
            Put(PropKinds.StoneLantern, 0.2f, 0, -0.4f, 1.8f);
            Petals(0.75f, 0.9f);
        }
    }

    private void AddPagodaRock()
    {
        Rock(0, 0, 0, 0.68f, 0.35f, Slate, Lawn, 0.85f);
        Pagoda(0, 0.33f, 0.05f, 4, 1.15f);
        Put(PropKinds.Maple, 0.4f, 0.33f, -0.25f, 1.5f);
        Put(PropKinds.CherryTree, -0.42f, 0.33f, -0.2f, 1.5f);
    }

    private void AddStairs()
    {
        using (At(0.27f, 0, 0.42f, yaw: 30))
        {
            Along(1.2f, 0.15f, z =>
            {
                // Both the step and its gate use this height. It is 0.3 in the middle and runs
                // from 0.03 to 0.57 for z from -0.6 to 0.6; a run longer than about 1.33 would
                // make the lowest steps negative.
                float tall = 0.3f + z * 0.45f;
                Box(0, 0, z, 0.42f, tall, 0.15f, Stone);
                Torii(0, tall, z, 0.42f);
            });
        }

        Put(PropKinds.Bamboo, -0.5f, 0, 0.15f, 1.8f);
        Put(PropKinds.Maple, -0.42f, 0, -0.3f, 1.7f);
        Road(-0.1f, -0.3f, 2.3f, -0.3f, 0.24f, Stone);
    }

    private void AddApproach()
    {
        Along(1.5f, 0.19f, x => Torii(x - 0.45f, 0, -0.3f, 0.42f, yaw: 90));
        Torii(0.55f, 0, -0.25f, 0.7f, yaw: 70);
        Avenue(PropKinds.CherryTree, 0, 0.3f, 1.1f, 1.6f);
    }
}
