/*
 * Sculpts the timber-framed variant of a production's buildings, which Site also falls back on for
 * styles without a case of their own. Hall stacks walls, frame, roof, dormer and chimney, and
 * leaves the beams and windows to Frame; Tower and Windmill build up from rings and blocks. All of
 * it is measured from the place where the sculptor stands, with the front towards negative Z.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Timber frames on stone, under steep roofs with dormers.</summary>
internal sealed class TimberArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    private Color Beam => Sculptor.Shade(S.Palette.Trunk, -0.25f);

    public override void Hall(float wide, float deep, int storeys)
    {
        var size = new Vector3(wide, storeys * Storey + 0.03f, deep);
        float rise = deep * 0.7f;
        S.Block(Vector3.Zero, size, Wall, hasTop: false);
        S.Block(Vector3.Zero, new Vector3(wide + 0.016f, 0.035f, deep + 0.016f), S.Palette.Rock);
        Facade[] walls = Facade.Around(S, Vector3.Zero, size);
        foreach (Facade facade in walls)
            Frame(facade, storeys);
        // The high layer puts the door in front of the posts and windows that Frame has drawn on
        // the same wall.
        walls[0].Arch(Beam, 0, 0, 0.085f, 0.14f, layer: 5);

        // The profile runs from eaves to ridge as distance from the middle and height. A depth of
        // 0.32 gives (0.19, -0.005), (0.096, 0.081) and (0, 0.224), so the roof is steeper above
        // the knee.
        Pitched(size.Y, wide, Sculptor.Shade(Roof, 0.35f), new(deep / 2 + 0.03f, -0.005f), new(deep * 0.3f, rise * 0.36f), new(0, rise));
        // The dormer runs right through the roof and so shows on both slopes. At a depth of 0.32
        // it reaches 0.136 from the middle and leaves the slope about 0.044 above the eaves, below
        // its window at 0.068.
        var dormer = new Vector3(0.09f, rise * 0.55f, deep * 0.85f);
        Vector3 foot = new(-wide * 0.15f, size.Y, 0);
        S.Block(foot, dormer, Wall, hasTop: false);
        S.Block(foot + new Vector3(0, dormer.Y, 0), new Vector3(0.12f, 0.016f, dormer.Z + 0.03f), Sculptor.Shade(Roof, 0.12f));
        foreach (Facade facade in Facade.Around(S, foot, dormer))
            facade.Panel(S.Palette.Glass, 0, dormer.Y - 0.055f, 0.05f, 0.042f);
        Fittings.Chimney(S, new Vector3(wide * 0.3f, size.Y, deep * 0.14f), rise + 0.05f);
    }

    public override void Tower(float tall)
    {
        var size = new Vector3(0.16f, tall, 0.16f);
        S.Block(Vector3.Zero, size, Wall, hasTop: false);
        S.Block(Vector3.Zero, new Vector3(0.18f, tall * 0.35f, 0.18f), Sculptor.Shade(S.Palette.Rock, 0.15f));
        foreach (Facade facade in Facade.Around(S, Vector3.Zero, size))
        {
            // The belfry is measured down from the top, so a taller tower only gains plain wall
            // and stone base beneath it.
            facade.Panel(Beam, 0, tall - 0.16f, size.X, 0.016f);
            facade.Arch(Beam, 0, tall - 0.13f, 0.075f, 0.1f);
            facade.Arch(Fittings.Gold, 0, tall - 0.12f, 0.05f, 0.075f, layer: 2);
        }

        S.Hewn(8, [new(tall - 0.01f, 0.15f, Roof), new(tall + 0.07f, 0.075f, Roof), new(tall + 0.26f, 0, Sculptor.Shade(Roof, 0.1f))], 0);
        // The flag starts 0.02 below the tip of the roof, so that no gap shows between them.
        Fittings.Flag(S, new Vector3(0, tall + 0.24f, 0));
    }

    public override void Windmill(float tall)
    {
        float gallery = tall * 0.3f, sail = tall * 0.62f, cloth = sail * 0.3f;
        S.Hewn(8, [new(0, 0.21f, S.Palette.Rock), new(gallery, 0.19f, Sculptor.Shade(S.Palette.Rock, 0.2f))], 0);
        S.Hewn(8, [new(gallery - 0.03f, 0.19f, Beam), new(gallery, 0.25f, Beam), new(gallery + 0.015f, 0.25f, S.Palette.Wood)], 0);
        S.Hewn(8, [new(gallery, 0.17f, Wall), new(tall - 0.04f, 0.115f, Wall)], 0);
        // One block through the whole base makes a door at front and back: half its depth is
        // 0.2125, just more than the base's radius of 0.21.
        S.Block(Vector3.Zero, new Vector3(0.08f, 0.12f, 0.425f), Beam);
        // Two crossed blocks make four windows. With tall = 1 the body's radius is about 0.149
        // here and the blocks reach 0.1575, so widening the body would swallow them.
        S.Block(new Vector3(0, tall * 0.55f, 0), new Vector3(0.315f, 0.06f, 0.045f), S.Palette.Glass);
        S.Block(new Vector3(0, tall * 0.55f, 0), new Vector3(0.045f, 0.06f, 0.315f), S.Palette.Glass);
        Fittings.Flag(S, Cap(new Vector3(0, tall - 0.04f, 0), 0.155f));

        Vector3 hub = new(0, tall, -0.22f);
        S.Rod(hub with { Z = 0 }, hub - new Vector3(0, 0, 0.02f), 0.028f, 6, Beam, Fittings.Gold);
        S.Wheel(hub, 4, Linen, new(sail * 0.22f, 0, 0), new(sail, 0, 0), new(sail, cloth, 0.01f), new(sail * 0.22f, cloth * 0.8f, 0.01f));
        // The coloured tip starts on the outer edge of the cloth; both must use the same sail and
        // cloth values to stay joined.
        S.Wheel(hub, 4, Roof, new(sail, 0, 0), new(sail * 1.1f, 0, 0), new(sail * 1.1f, cloth, 0.01f), new(sail, cloth, 0.01f));
        S.Wheel(hub, 4, Beam, new(0, -0.024f, 0), new(sail * 1.13f, -0.018f, 0), new(sail * 1.13f, 0, 0), new(0, 0, 0));
    }

    protected override void ShedRoof(float wide, float deep) =>
        Houses.Gable(S, Vector3.Zero, new Vector3(wide, Storey, deep), deep * 0.45f, S.Palette.Wood, Roof);

    private void Frame(Facade facade, int storeys)
    {
        float[] bays = facade.Bays(0.13f);
        float tall = storeys * Storey + 0.03f, bay = facade.Width / bays.Length;
        // There is one post more than there are bays, and Bays must return at least one. The
        // factor 0.96 draws the outer posts in from the corners: on a wall 0.46 wide they end at
        // 0.2288, inside 0.23.
        for (int i = 0; i <= bays.Length; i++)
            facade.Panel(Beam, (i * bay - facade.Width / 2) * 0.96f, 0, 0.016f, tall);
        for (int storey = 0; storey < storeys; storey++)
        {
            facade.Panel(Beam, 0, (storey + 1) * Storey, facade.Width, 0.016f);
            foreach (float x in bays)
                facade.Panel(S.Palette.Glass, x, storey * Storey + 0.07f, 0.05f, 0.055f);
        }
    }
}
