/*
 * Builds a Norse settlement with a crossed mead hall, a ring of stones round a fire, two store
 * houses and boats at a landing. DragonHall shapes both the hall and the stores. The longship is
 * an existing landmark included whole, and AddRim supplies the palisade instead of a plain fence.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A mead hall behind a palisade, with a stone circle, store houses and ships in the fjord.</summary>
internal sealed class VikingVillage : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddMeadHall);
        On(-1, 0, AddStoneCircle);
        On(1, 0, AddStores);
        On(0, -1, () => Include(new Landmarks.Scandinavia.Longship()));
        On(1, -1, AddLanding);
    }

    /// <summary>
    /// Each stake is a four-sided post with a pointed top, and asks for its own variation of the
    /// timber colour. Stakes are 0.052 across on a spacing of 0.065, so slim gaps remain.
    /// </summary>
    protected override void AddRim(float length) => Along(length, 0.065f, x =>
    {
        using (At(x, 0, 0))
            Lathe(4, Sculptor.Vary(Timber, 0.12f), (0.026f, 0), (0.026f, 0.11f), (0, 0.16f));
    });

    private void AddMeadHall()
    {
        DragonHall(0, 1.5f, 0.3f, 0.72f);
        DragonHall(0, 1.05f, 0.3f, 0.42f, yaw: 90);
        DragonHall(0.6f, 0.7f, 0.24f, 0.34f);
        // The door depends on the cross hall above: 1.05 long, its gable is at z = -0.525, and the
        // arch stands just before it.
        Arch(0, 0, -0.53f, 0.16f, 0.28f, Candle, Red);
        Sculptor.Smoke(new(0, 1.1f, 0), 0.1f);
        BothSides(side => Banner(side * 0.42f, 0, -0.5f, Red, 0.5f));
    }

    private void AddStoneCircle()
    {
        Around(8, 0.48f, i =>
        {
            // Heights repeat as 0.3, 0.37 and 0.44, so neighbouring stones differ.
            Rock(0, 0, 0, 0.09f, 0.3f + i % 3 * 0.07f, Slate, Snow);
            Box(0, 0.1f, -0.08f, 0.02f, 0.14f, 0.02f, Red);
        });
        Fire(0, 0, 0, 2.6f);
        Around(5, 0.25f, _ => Put(PropKinds.Villager, 0, 0, 0, 1.3f));
    }

    private void AddStores()
    {
        BothSides(side =>
        {
            // DragonHall takes a height but no x or z, so At has to move each store into place.
            using (At(side * 0.28f, 0, 0.15f))
                DragonHall(0, 0.6f, 0.2f, 0.34f, yaw: 90);
        });
        Avenue(PropKinds.Haystack, 0, -0.42f, 0.8f, 1.5f);
    }

    private void AddLanding()
    {
        Pier(-0.55f, 0.3f, 0.22f, 0.9f);
        // The half turn reverses the way the boats point along their circle.
        Parade(0.1f, -0.05f, 0.36f, 2, 2.1f, _ => Put(PropKinds.Longboat, 0, 0, 0, yaw: 180));
    }
}
