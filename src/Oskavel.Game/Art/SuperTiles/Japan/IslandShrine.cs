/*
 * Models a shrine standing on piled decks, with a stage, a floating gate, a pagoda hill and a deer
 * park around it. Sculpt places the parts through On, and takes the gate whole from an existing
 * landmark with Include. AddHall and AddStage both call AddDeck first and then set their buildings
 * at y 0.17, the top of its planks.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A red shrine on piles in the sea, with a gate that stands before it in the water.</summary>
internal sealed class IslandShrine : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddHall);
        On(1, 0, AddStage);
        On(0, -1, () => Include(new Landmarks.Japan.FloatingGate()));
        On(-1, 1, AddHill);
        On(0, 1, AddDeerPark);
    }

    protected override void AddRim(float length) => Fence(length, Vermilion);

    private void AddHall()
    {
        AddDeck(0, 0.1f, 1.45f, 1.05f);
        Tiers(0, 0.17f, 0.2f, 1.1f, 2, 0.6f, Vermilion, White, Shade(Timber, -0.1f), Gold);
        AddDeck(0.95f, 0.1f, 0.6f, 0.3f);
        Tiers(0.98f, 0.17f, 0.1f, 0.7f, 1, 0.18f, Vermilion, Lamp, Shade(Timber, -0.1f), Gold);
    }

    private void AddStage()
    {
        AddDeck(0, 0, 0.9f, 0.9f);
        Tiers(0, 0.17f, 0.1f, 0.55f, 1, 0.5f, Vermilion, White, Verdigris, Gold);
        Along(0.5f, 0.17f, x => Person(x, 0.17f, -0.33f, White));
    }

    private void AddHill()
    {
        Pagoda(0, 0, 0, 5, 1.15f);
        Grove(PropKinds.Maple, 6, 0.55f, 1.5f);
    }

    private void AddDeerPark()
    {
        Grove(PropKinds.CherryTree, 5, 0.55f, 1.7f);
        Grove(PropKinds.Deer, 3, 0.2f, 2.2f);
    }

    /// <summary>
    /// Lays planks from y 0.14 to 0.17, then posts and a rail along both long edges at z ± deep /
    /// 2. With z 0.1 and deep 1.05 the edges fall at 0.625 and -0.425. Changing the plank height
    /// means moving what stands on the deck too.
    /// </summary>
    private void AddDeck(float x, float z, float wide, float deep)
    {
        Box(x, 0.14f, z, wide, 0.03f, deep, Plank);
        BothSides(side =>
        {
            Along(wide, 0.18f, along => Box(x + along, 0, z + side * deep / 2, 0.035f, 0.26f, 0.035f, Vermilion));
            Box(x, 0.23f, z + side * deep / 2, wide, 0.018f, 0.02f, Vermilion);
        });
    }
}
