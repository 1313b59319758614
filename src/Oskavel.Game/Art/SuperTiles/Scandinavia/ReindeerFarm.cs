/*
 * Builds a farm of three cells, farmhouse, paddock and barn, within a tarred fence that AddRim
 * supplies for a given length. The buildings come from TimberHouse, and the herd is a Parade
 * circling the tent at radius 0.52.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A red farmhouse with its barn, and a paddock in which the herd goes round.</summary>
internal sealed class ReindeerFarm : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddFarmhouse);
        On(1, 0, AddPaddock);
        On(0, 1, AddHayBarn);
    }

    protected override void AddRim(float length) => Fence(length, Tar);

    private void AddFarmhouse()
    {
        TimberHouse(0, 0, 0.12f, 1.05f, 2, 0.5f, Falu, size: 1.8f, smokes: true);
        // A second, lower house turned by 90 degrees crosses the first and forms a porch towards
        // -z.
        TimberHouse(0, 0, -0.15f, 0.4f, 1, 0.36f, Ochre, yaw: 90, size: 1.9f);
        Banner(0.55f, 0, -0.3f, Blue, 0.75f);
        Put(PropKinds.Snowman, -0.42f, 0, -0.38f, 2, 90);
        Put(PropKinds.Woodpile, 0.35f, 0, -0.28f, 1.8f);
    }

    private void AddPaddock()
    {
        Put(PropKinds.Lavvu, 0, 0, 0, 2.2f);
        Parade(0, 0, 0.52f, 6, 2, _ => Put(PropKinds.Reindeer, 0, 0, 0, yaw: 180));
    }

    private void AddHayBarn()
    {
        TimberHouse(-0.1f, 0, 0.1f, 0.85f, 2, 0.62f, Falu, yaw: 90, size: 1.9f);
        // The barn is 0.85 long and turned along z, so its gable lies at 0.1 - 0.425 = -0.325. The
        // door stands 0.02 before it; move or resize the barn and the door must follow.
        Arch(-0.1f, 0, -0.345f, 0.26f, 0.36f, Tar, White);
        // The haystacks line the barn's side at z = 0.3, 0.02 and -0.26.
        for (int i = 0; i < 3; i++)
            Put(PropKinds.Haystack, 0.48f, 0, 0.3f - i * 0.28f, 1.9f);
    }
}
