/*
 * Supplies the city's versions of the shapes that Architecture leaves to each biome, and replaces
 * its round roof with a flat one. Everything is drawn through the shared sculptor S around its
 * current stand, with y = 0 as the ground and -z as the front. Walls are left open at the top
 * where a slab covers them, so the heights of walls and slabs must change together.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Bands of glass under flat, coloured roofs with solar panels, and turbines in place of windmills.</summary>
internal sealed class CityArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    /// <summary>
    /// Two storeys give walls of 0.34, with windows from 0.055 to 0.13 and from 0.215 to 0.29.
    /// </summary>
    public override void Hall(float wide, float deep, int storeys)
    {
        var size = new Vector3(wide, storeys * Storey + 0.02f, deep);
        S.Block(Vector3.Zero, size, Wall, hasTop: false);
        Facade[] walls = Facade.Around(S, Vector3.Zero, size);
        foreach (Facade facade in walls)
        {
            for (int storey = 0; storey < storeys; storey++)
            {
                foreach (float x in facade.Bays(0.1f))
                    facade.Panel(S.Palette.Glass, x, storey * Storey + 0.055f, 0.075f, 0.075f);
            }
        }

        // The higher layers put the door in front of the glass. Its frame, 0.13 by 0.145, fully
        // hides a ground-floor window in the middle bay.
        walls[0].Panel(Roof, 0, 0, 0.13f, 0.145f, layer: 2);
        walls[0].Panel(S.Palette.Water, 0, 0, 0.09f, 0.12f, layer: 3);
        S.Block(new Vector3(0, size.Y, 0), new Vector3(wide + 0.04f, 0.04f, deep + 0.04f), Roof);
        foreach (float x in walls[0].Bays(0.15f))
            CityHouses.SolarPanel(S, new Vector3(x * 0.85f, size.Y + 0.04f, 0), 0.11f, deep * 0.5f);
    }

    public override void Tower(float tall)
    {
        // Rounds down, then stretches the storeys to fill the height: 0.5 gives four of 0.125. The
        // minimum of two allows lower storeys on a short tower.
        int storeys = Math.Max(2, (int)(tall / 0.11f));
        float storey = tall / storeys;
        for (int i = 0; i < storeys; i++)
        {
            // The glass shifts towards the water colour storey by storey and reaches it fully at
            // the top.
            Color glass = Color.Lerp(S.Palette.Glass, S.Palette.Water, (i + 1f) / storeys);
            S.Block(new Vector3(0, i * storey, 0), new Vector3(0.14f, storey, 0.14f), glass, hasTop: false);
            // The slab ends 0.002 above the joint and so closes the open top of the glass below
            // it.
            S.Block(new Vector3(0, (i + 1) * storey - 0.02f, 0), new Vector3(0.16f, 0.022f, 0.16f), Wall);
        }

        S.Block(new Vector3(0, tall, 0), new Vector3(0.12f, 0.05f, 0.12f), Roof);
        Fittings.Flag(S, new Vector3(0, tall + 0.05f, 0));
    }

    public override void Windmill(float tall)
    {
        // The tips stay 0.32 of the height above the ground, which clears the base of 0.11 only
        // when tall is above about 0.35.
        float blade = tall * 0.68f;
        // Set forward so that the blades turn in front of the mast, whose radius is at most 0.045.
        var hub = new Vector3(0, tall, -0.09f);
        S.Hewn(10, [new(0, 0.15f, Wall), new(0.03f, 0.15f, Wall), new(0.08f, 0.15f, S.Palette.Glass), new(0.11f, 0.16f, Roof)], 0);
        S.Turned(8, [new(0.11f, 0.045f, Wall), new(tall, 0.026f, Linen)]);
        S.Rod(hub with { Z = 0.09f }, hub with { Z = -0.115f }, 0.04f, 8, Roof, Linen);
        S.Wheel(hub, 3, Linen, Vector3.Zero, new(blade * 0.22f, -0.05f, 0), new(blade * 0.75f, -0.022f, 0), new(blade * 0.75f, 0.012f, 0), new(0, 0.018f, 0));
        // Continues the three blades from 0.75 of their length to the tip. The two points at 0.75
        // must match those of the wheel above, or the blades would show a step.
        S.Wheel(hub, 3, Roof, new(blade * 0.75f, -0.022f, 0), new(blade, 0, 0), new(blade * 0.75f, 0.012f, 0));
    }

    protected override void ShedRoof(float wide, float deep)
    {
        // Shed makes its posts one Storey high, so the slab rests on them, and the lid starts at
        // the slab's top.
        S.Block(new Vector3(0, Storey, 0), new Vector3(wide + 0.04f, 0.022f, deep + 0.04f), Roof);
        CityHouses.Lid(S, new Vector3(0, Storey + 0.022f, 0), wide * 0.7f, deep * 0.55f, Sculptor.Shade(S.Palette.Water, 0.5f));
    }

    protected override Vector3 Cap(Vector3 foot, float radius)
    {
        // Begins 0.02 below the foot to overlap the wall. The height is fixed at 0.035 whatever
        // the radius, and the returned top must stay equal to the last ring.
        S.Turned(10, [new(-0.02f, radius, Sculptor.Shade(Roof, -0.1f)), new(0.015f, radius, Roof), new(0.035f, 0, Sculptor.Shade(Roof, 0.15f))], foot);
        return foot + new Vector3(0, 0.035f, 0);
    }
}
