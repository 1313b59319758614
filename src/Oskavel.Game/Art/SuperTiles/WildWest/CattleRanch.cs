/*
 * Models a ranch on three hexes. Sculpt hands On one method per hex; On records the hex and opens
 * a piece for the method's shapes, so their coordinates start at the middle of that hex.
 * BuildPieces later pairs pieces and hexes by order and uses the hex as a key, so a hex may be
 * registered only once.
 */
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A ranch house and its red barn, with riders in the corral. Now and then a flying saucer comes for the cow.</summary>
internal sealed class CattleRanch : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddRanchHouse);
        On(1, 0, AddCorral);
        On(0, 1, AddRedBarn);
    }

    /// <summary>
    /// Called for each terrace side that has no land beyond it, so the fence encloses the ranch and
    /// leaves the borders between its hexes open.
    /// </summary>
    protected override void AddRim(float length) => Fence(length, White);

    private void AddRanchHouse()
    {
        Wing(0, 0, 0.15f, 1.15f, 3, 0.55f, White, Teal);
        Portico(0, -0.12f, 0.6f, 0.38f, Teal);
        Tower(-0.55f, 0, -0.05f, 0.17f, 0.8f, Cream, Red);
        // The chimney starts at the wing's eaves, 3 * 0.2 = 0.6, and ends at 1.02, above the ridge
        // at about 0.9; the smoke rises just over it.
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
        Put(PropKinds.Bison, -0.13f, 0, 0.1f, 1.3f, -50);
        // Cow and saucer are nested in one living part, so they share its place and motion while
        // each adds its own.
        Living(0.06f, 0, -0.04f, Lives.Abduct, () =>
        {
            Living(0, 0, 0, Lives.Graze, AddCow);
            Living(0, 0.8f, 0, Lives.Hover, AddSaucer);
        });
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

    private void AddCow()
    {
        using (At(0, 0, 0, size: 1.6f))
        {
            Box(0, 0.045f, 0, 0.055f, 0.055f, 0.12f, White);
            Box(0, 0.06f, 0.015f, 0.058f, 0.042f, 0.04f, Iron);
            Box(0, 0.075f, 0.08f, 0.038f, 0.04f, 0.045f, White);
            Box(0, 0.07f, 0.106f, 0.032f, 0.024f, 0.016f, Pink);
            BothSides(side =>
            {
                Beam(new(side * 0.012f, 0.11f, 0.07f), new(side * 0.032f, 0.132f, 0.075f), 0.006f, Gold);
                BothSides(end => Beam(new(side * 0.018f, 0.05f, end * 0.045f), new(side * 0.018f, 0, end * 0.045f), 0.009f, Iron));
            });
        }
    }

    private void AddSaucer()
    {
        Lathe(14, Slate, (0.08f, -0.05f), (0.3f, 0));
        Lathe(14, White, (0.3f, 0), (0.15f, 0.06f));
        Lathe(10, Teal, (0.15f, 0.06f), (0.11f, 0.14f), (0, 0.17f));
        Around(8, 0.25f, _ => Ball(0, 0.028f, 0, 0.022f, Gold));
        // The saucer hovers at 0.8, so a ray of 0.79 ends just above the ground.
        Ray(new(0, -0.79f, 0), 0.2f);
    }
}
