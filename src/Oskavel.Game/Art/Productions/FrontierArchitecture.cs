/*
 * Builds the boarded style: halls with barn roofs, a round tank on a trestle as the tower, and a
 * many-bladed wheel over a small house as the windmill. Board dresses walls with strips, trim and
 * windows, and Hall and Windmill call it for each Facade. It uses layers up to 3, so anything
 * meant to cover its work needs a higher one. Pitched, Cap and the common colours come from the
 * base class, while the shed roof is made here.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Painted boards with white trim, barn roofs, and trestles.</summary>
internal sealed class FrontierArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    public override void Hall(float wide, float deep, int storeys)
    {
        var size = new Vector3(wide, storeys * Storey + 0.03f, deep);
        float rise = deep * 0.55f;
        S.Block(Vector3.Zero, size, Wall, hasTop: false);
        Facade[] walls = Facade.Around(S, Vector3.Zero, size);
        foreach (Facade facade in walls)
            Board(facade, size.Y, storeys);
        // Layers 4 and 5 lie above the trim and windows of Board, so the door covers them where
        // they meet.
        walls[0].Panel(Linen, 0, 0, 0.125f, 0.14f, layer: 4);
        walls[0].Panel(S.Palette.Wood, 0, 0, 0.095f, 0.125f, layer: 5);

        // The points go from eaves to ridge as distance from the middle and height over the wall.
        // A depth of 0.34 gives (0.19, -0.005), (0.109, 0.127) and (0, 0.187): steep below, flat
        // above, the barn shape.
        Pitched(size.Y, wide, Linen, new(deep / 2 + 0.02f, -0.005f), new(deep * 0.32f, rise * 0.68f), new(0, rise));
        var lantern = new Vector3(0, size.Y + rise - 0.03f, 0);
        S.Block(lantern, new Vector3(0.07f, 0.085f, 0.07f), Linen, hasTop: false);
        S.Turned(4, [new(0.08f, 0.075f, Roof), new(0.14f, 0, Sculptor.Shade(Roof, 0.15f))], lantern, turn: 0.5f);
        // The chimney starts at the wall's top, inside the roof, so its height includes the whole
        // rise; the further 0.05 carries it over the ridge.
        Fittings.Chimney(S, new Vector3(wide * 0.34f, size.Y, deep * 0.2f), rise + 0.05f);
    }

    public override void Tower(float tall)
    {
        // The tank takes the top 0.18 and the trestle the rest, so tall must be greater than 0.18.
        float floor = tall - 0.18f;
        Fittings.Trestle(S, 0.1f, 0.07f, floor, S.Palette.Wood);
        S.Block(new Vector3(0, floor, 0), new Vector3(0.25f, 0.016f, 0.25f), S.Palette.Trunk);
        S.Turned(10, [new(floor, 0.11f, Sculptor.Shade(Wall, -0.12f)), new(tall + 0.02f, 0.11f, Wall)]);
        S.Turned(10, [new(floor + 0.07f, 0.117f, Roof), new(floor + 0.115f, 0.117f, Roof)]);
        Fittings.Flag(S, Cap(new Vector3(0, tall + 0.02f, 0), 0.135f));
    }

    public override void Windmill(float tall)
    {
        const int Blades = 8;
        float blade = tall * 0.46f;
        // The legs stand 0.17 from the middle at the ground, which leaves room for the house,
        // 0.125 to a side, between them.
        Fittings.Trestle(S, 0.17f, 0.035f, tall, S.Palette.Wood);
        var house = new Vector3(0.25f, 0.17f, 0.23f);
        S.Block(Vector3.Zero, house, Wall, hasTop: false);
        Houses.Gable(S, Vector3.Zero, house, 0.09f, Wall, Roof);
        foreach (Facade facade in Facade.Around(S, Vector3.Zero, house))
            Board(facade, house.Y, 1);
        S.Block(new Vector3(0, tall - 0.09f, 0), new Vector3(0.17f, 0.016f, 0.17f), S.Palette.Trunk);
        Fittings.Flag(S, new Vector3(0, tall, 0));

        Vector3 hub = new(0, tall, -0.13f);
        S.Rod(hub with { Z = 0.12f }, hub - new Vector3(0, 0, 0.02f), 0.024f, 6, S.Palette.Wood, Fittings.Gold);
        S.Block(new Vector3(0, tall - 0.06f, 0.15f), new Vector3(0.012f, 0.1f, 0.13f), Wall);
        S.Wheel(hub, Blades, Linen, new(0, 0, 0), new(blade, 0, 0), new(blade * 0.95f, blade * 0.3f, 0.015f));
        // Within its 45 degrees, a linen blade covers about 0 to 17 and a wall-coloured one 22 to
        // 41. The colours alternate with narrow gaps, sixteen blades in all.
        S.Wheel(hub, Blades, Wall, new(0, 0, 0), new(blade * 0.92f, blade * 0.38f, 0), new(blade * 0.76f, blade * 0.65f, 0.015f));
    }

    protected override void ShedRoof(float wide, float deep)
    {
        const int Sheets = 5;
        float sheet = (wide + 0.04f) / Sheets, z = deep / 2 + 0.02f;
        for (int i = 0; i < Sheets; i++)
        {
            // Here x is a sheet's left edge, so the float division matters: the first edge lies
            // 2.5 sheets left of the middle, and the five sheets come out centred.
            float x = (i - Sheets / 2f) * sheet;
            S.Face(
                Sculptor.Shade(Roof, i % 2 * 0.14f),
                new(x, Storey, -z), new(x, Storey + 0.05f, z), new(x + sheet, Storey + 0.05f, z), new(x + sheet, Storey, -z));
        }

        // The roof rises by 0.05 towards +z; this board closes the opening under the raised edge.
        S.Block(new Vector3(0, Storey - 0.01f, deep / 2), new Vector3(wide, 0.05f, 0.016f), Wall);
    }

    private void Board(Facade facade, float tall, int storeys)
    {
        // Strips start at every 0.08 and stop short of the top: a wall 0.17 tall gets two, at 0.03
        // and 0.11.
        for (float y = 0.03f; y < tall - 0.03f; y += 0.08f)
            facade.Panel(Sculptor.Shade(Wall, -0.1f), 0, y, facade.Width, 0.035f);
        for (int side = -1; side <= 1; side += 2)
            facade.Panel(Linen, (facade.Width / 2 - 0.009f) * side, 0, 0.022f, tall, layer: 2);
        for (int storey = 0; storey < storeys; storey++)
        {
            foreach (float x in facade.Bays(0.14f))
            {
                facade.Panel(Linen, x, storey * Storey + 0.055f, 0.068f, 0.078f, layer: 2);
                // The glass is 0.022 smaller than its frame both ways and starts 0.011 higher,
                // leaving an even border of 0.011.
                facade.Panel(S.Palette.Glass, x, storey * Storey + 0.066f, 0.046f, 0.056f, layer: 3);
            }
        }
    }
}
