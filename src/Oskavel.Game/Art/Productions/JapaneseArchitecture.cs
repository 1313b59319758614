/*
 * Builds the tiered style, in which halls, towers and windmills are one stack of storeys with
 * different sizes. Stack sets a box per storey, lays wall-coloured screens over its red sides, and
 * tops it with a swept roof through AddRoof, which the shed shares. It returns a point just inside
 * the highest roof; Tower and Windmill put a flag there, and Hall ignores it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Paper screens between red posts, and a swept roof over every storey.</summary>
internal sealed class JapaneseArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    /// <summary>
    /// Added to the full width, so a roof overhangs by 0.055 on either side.
    /// </summary>
    private const float Eaves = 0.11f;

    public override void Hall(float wide, float deep, int storeys) => Stack(wide, deep, storeys, Storey + 0.015f);

    public override void Tower(float tall)
    {
        // A tower has two or three storeys whatever its height; tall is divided among them, so the
        // walls still add up to tall.
        int storeys = Math.Clamp((int)(tall / Storey), 2, 3);
        Fittings.Flag(S, Stack(0.17f, 0.17f, storeys, tall / storeys));
    }

    public override void Windmill(float tall)
    {
        const int Vanes = 4;
        float vane = tall * 0.6f;
        S.Hewn(8, [new(0, 0.2f, S.Palette.Rock), new(0.09f, 0.17f, S.Palette.Rock)], 0);
        Fittings.Flag(S, Stack(0.23f, 0.23f, 3, (tall + 0.05f) / 3));

        // The lowest eaves reach 0.17 from the middle, (0.23 + 0.11) / 2, so a hub at 0.215 lets
        // the vanes turn clear of them.
        Vector3 hub = new(0, tall - 0.04f, -0.215f);
        S.Rod(hub with { Z = 0 }, hub - new Vector3(0, 0, 0.03f), 0.024f, 6, S.Palette.Wood, Fittings.Gold);
        S.Wheel(hub, Vanes, JapaneseHouses.Vermilion, new(0, 0, 0), new(vane, 0, 0), new(vane * 0.42f, vane * 0.42f, 0.015f));
        // Shares the edge at 45 degrees with the red triangle, so the two make one folded vane;
        // change that corner in both.
        S.Wheel(hub, Vanes, Linen, new(0, 0, 0), new(vane * 0.42f, vane * 0.42f, 0.015f), new(0, vane * 0.45f, 0.015f));
    }

    protected override void ShedRoof(float wide, float deep) => AddRoof(Storey, wide + 0.08f, deep + 0.08f, 0.1f);

    /// <summary>Adds storeys that get smaller upwards. Returns the top of the roof.</summary>
    private Vector3 Stack(float wide, float deep, int storeys, float tall)
    {
        float rise = MathF.Min(wide, deep) * 0.35f + 0.05f;
        for (int i = 0; i < storeys; i++)
        {
            // Storeys shrink to 0.89 and 0.78 of the first. The scale would turn negative at an
            // eleventh storey.
            float scale = 1 - i * 0.11f;
            Vector3 foot = new(0, i * tall, 0), size = new(wide * scale, tall, deep * scale);
            S.Block(foot, size, JapaneseHouses.Vermilion, hasTop: false);
            foreach (Facade facade in Facade.Around(S, foot, size))
            {
                float[] bays = facade.Bays(0.14f);
                // A screen is 0.026 narrower than its bay, and the red box left uncovered between
                // screens looks like a post.
                foreach (float x in bays)
                    facade.Panel(Wall, x, 0.025f, facade.Width / bays.Length - 0.026f, tall - 0.045f);
            }

            // A roof starts 0.02 below its storey's top to hide the seam. Lower roofs rise by a
            // fixed 0.1 and the next storey stands up through them; only the last gets the full
            // rise.
            AddRoof((i + 1) * tall - 0.02f, size.X + Eaves, size.Z + Eaves, i == storeys - 1 ? rise : 0.1f);
        }

        // The last roof peaks at storeys * tall - 0.02 + rise, so this point is 0.01 inside it.
        return new Vector3(0, storeys * tall - 0.03f + rise, 0);
    }

    private void AddRoof(float height, float wide, float deep, float rise) =>
        new SweptRoof(new Vector3(0, height, 0), new Vector3(wide, rise, deep)).AddRibbed(S, Roof, Sculptor.Shade(Roof, 0.6f));
}
