/*
 * Builds halls, towers and windmills in the plastered style by overriding the shapes that
 * Architecture asks for. Wall and Roof colour nearly everything, and heights are stacked by hand,
 * so a piece starts a little inside the one below it to leave no gap. Cap draws the dome for the
 * three building kinds and returns the point near its tip, where Tower and Windmill plant a flag.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Plastered walls with arcades and battlements, glazed domes, and awnings.</summary>
internal sealed class DesertArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    public override void Hall(float wide, float deep, int storeys)
    {
        var size = new Vector3(wide, storeys * Storey + 0.05f, deep);
        S.Block(Vector3.Zero, size, Wall);
        // The slab is inset by 0.025 on each side, which leaves the wall's own top showing as a
        // pale rim around the darker roof.
        S.Block(new Vector3(0, size.Y, 0), new Vector3(wide - 0.05f, 0.003f, deep - 0.05f), Color.Lerp(Wall, S.Palette.Rock, 0.45f));
        Facade[] walls = Facade.Around(S, Vector3.Zero, size);
        foreach (Facade facade in walls)
        {
            facade.Panel(Roof, 0, size.Y - 0.045f, facade.Width, 0.026f);
            for (int storey = 0; storey < storeys; storey++)
            {
                foreach (float x in facade.Bays(0.1f))
                    facade.Arch(S.Palette.Glass, x, storey * Storey + 0.04f, 0.048f, 0.09f);
            }
        }

        // The higher layers put the door frame over any ground-floor window it meets, and the wood
        // over the frame.
        walls[0].Arch(Roof, 0, 0, 0.13f, 0.175f, layer: 2);
        walls[0].Arch(S.Palette.Wood, 0, 0, 0.085f, 0.135f, layer: 3);
        for (int i = 0; i < 4; i++)
        {
            // The index gives the corners as (-,-), (-,+), (+,-) and (+,+). A merlon is 0.042 wide
            // and centred 0.016 inside the edge, so it juts out 0.005.
            var corner = new Vector3((wide / 2 - 0.016f) * (i < 2 ? -1 : 1), size.Y - 0.01f, (deep / 2 - 0.016f) * (i % 2 == 0 ? -1 : 1));
            S.Block(corner, new Vector3(0.042f, 0.05f, 0.042f), Sculptor.Shade(Wall, 0.2f));
        }

        float radius = deep * 0.4f;
        S.Turned(10, [new(size.Y, radius * 0.9f, Wall), new(size.Y + 0.04f, radius * 0.9f, Wall)]);
        // The dome's lowest ring lies at size.Y + 0.03, below the drum's top at size.Y + 0.04, and
        // is slightly wider, so it hides the seam.
        Cap(new Vector3(0, size.Y + 0.035f, 0), radius);
    }

    public override void Tower(float tall)
    {
        // The rings must rise, so tall has to exceed 0.25 for the painted band to end below tall -
        // 0.14. The full height is more than tall: the room ends at tall + 0.03 and the dome adds
        // 0.136.
        S.Hewn(
            8,
            [new(0, 0.1f, Wall), new(tall * 0.3f, 0.09f, Sculptor.Shade(Wall, -0.06f)), new(tall * 0.3f + 0.035f, 0.088f, Roof), new(tall - 0.14f, 0.07f, Wall)],
            0);
        S.Hewn(8, [new(tall - 0.16f, 0.07f, Roof), new(tall - 0.12f, 0.115f, Roof), new(tall - 0.09f, 0.115f, Fittings.Gold)], 0);
        Vector3 foot = new(0, tall - 0.09f, 0), room = new(0.105f, 0.12f, 0.105f);
        S.Block(foot, room, Wall);
        foreach (Facade facade in Facade.Around(S, foot, room))
            facade.Arch(S.Palette.Glass, 0, 0.015f, 0.05f, 0.085f);
        Fittings.Flag(S, Cap(foot + new Vector3(0, room.Y, 0), 0.085f));
    }

    public override void Windmill(float tall)
    {
        const int Sails = 4;
        float sail = tall * 0.62f;
        S.Turned(12, [new(0, 0.2f, Sculptor.Shade(Wall, -0.12f)), new(tall * 0.4f, 0.17f, Wall), new(tall + 0.02f, 0.145f, Wall)]);
        S.Turned(12, [new(tall * 0.4f, 0.177f, Roof), new(tall * 0.4f + 0.04f, 0.174f, Roof)]);
        // The door is a bar 0.405 deep run through a body 0.4 across, so both ends show by 0.0025.
        // The glass bar above does the same sideways.
        S.Block(Vector3.Zero, new Vector3(0.08f, 0.13f, 0.405f), S.Palette.Wood);
        S.Block(new Vector3(0, tall * 0.65f, 0), new Vector3(0.33f, 0.07f, 0.045f), S.Palette.Glass);
        Fittings.Flag(S, Cap(new Vector3(0, tall + 0.01f, 0), 0.15f));

        Vector3 hub = new(0, tall - 0.02f, -0.215f);
        S.Rod(hub with { Z = 0 }, hub - new Vector3(0, 0, 0.03f), 0.024f, 6, S.Palette.Wood, Fittings.Gold);
        S.Wheel(hub, 2 * Sails, S.Palette.Wood, new(0, -0.016f, 0), new(sail * 1.06f, -0.012f, 0), new(sail * 1.06f, 0, 0), new(0, 0, 0));
        S.Wheel(hub, Sails, Linen, new(sail * 0.2f, 0, 0), new(sail, 0, 0), new(sail * 0.68f, sail * 0.46f, 0.015f));
        // This is the linen triangle turned by 45 degrees: (0.68, 0.46) becomes (0.156, 0.806).
        // Linen and roof-coloured sails thus alternate on the eight spars.
        S.Wheel(
            hub, Sails, Roof, new(sail * 0.14f, sail * 0.14f, 0), new(sail * 0.707f, sail * 0.707f, 0),
            new(sail * 0.156f, sail * 0.806f, 0.015f));
    }

    protected override void ShedRoof(float wide, float deep) => Fittings.Awning(S, wide, deep, Storey, Roof);

    /// <summary>
    /// The dome's height follows from its radius: 0.15 gives a tip at 0.24 and a returned point at
    /// 0.2325, a little inside the tip.
    /// </summary>
    protected override Vector3 Cap(Vector3 foot, float radius)
    {
        S.Turned(
            10,
            [
                new(-0.005f, radius * 0.92f, Sculptor.Shade(Roof, -0.15f)), new(radius * 0.4f, radius * 1.08f, Roof),
                new(radius * 0.9f, radius * 0.8f, Sculptor.Shade(Roof, 0.08f)), new(radius * 1.3f, radius * 0.25f, Sculptor.Shade(Roof, 0.2f)),
                new(radius * 1.6f, 0, Fittings.Gold),
            ],
            foot);
        Vector3 top = foot + new Vector3(0, radius * 1.55f, 0);
        Fittings.Knob(S, top, 0.02f);
        return top;
    }
}
