using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A ranch house and its red barn, with riders in the corral.</summary>
internal sealed class CattleRanch : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddRanchHouse);
        On(1, 0, AddCorral);
        On(0, 1, AddRedBarn);
    }

    protected override void AddRim(float length) => Fence(length, White);

    private void AddRanchHouse()
    {
        Wing(0, 0, 0.15f, 1.15f, 3, 0.55f, White, Teal);
        Portico(0, -0.12f, 0.6f, 0.38f, Teal);
        Tower(-0.55f, 0, -0.05f, 0.17f, 0.8f, Cream, Red);
        Box(0.4f, 0.6f, 0.15f, 0.1f, 0.42f, 0.1f, RedRock);
        Sculptor.Smoke(new(0.4f, 1.05f, 0.15f), 0.09f);
        Road(0, -0.5f, 1.3f, -0.2f, 0.2f, Cream);
        WindPump(0.95f, 0.25f, 1);
    }

    private void AddCorral()
    {
        Drum(0, 0.56f, 0.005f, Sandstone, 16);
        Railing(0.05f, 0.56f, Timber, 18);
        Parade(0, 0, 0.38f, 4, 1.8f, Rider);
        BothSides(side => Put(PropKinds.Bison, side * 0.1f, 0, side * 0.08f, 1.3f, side * 50));
        BothSides(side => Box(side * 0.24f, 0, -0.66f, 0.045f, 0.5f, 0.045f, Timber));
        Box(0, 0.44f, -0.66f, 0.62f, 0.08f, 0.04f, Red);
        using (At(0, 0.6f, -0.68f))
        {
            Star(0.13f, Gold);
        }
    }

    private void AddRedBarn()
    {
        Barn(-0.15f, 0.05f, 0.85f, 0.9f, Red, Slate);
        Kiosk(-0.15f, 0.88f, 0.05f, 0.1f, Red);
        Tank(0.5f, 0, 0.15f, 0.2f, 1, White, Red);
        Avenue(PropKinds.HayBale, 0, -0.58f, 0.7f);
    }
}
