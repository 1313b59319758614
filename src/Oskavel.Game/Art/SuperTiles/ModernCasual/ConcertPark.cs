/*
 * Builds a concert park from three cells: the stage in the middle, trees with a marquee on one
 * side and a pond with circling swans on another. AddStage does most of the work and calls AddArch
 * once for each rainbow colour. Its deck top at y = 0.1 is the level on which the arches, the
 * backdrop and the performers depend.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>A stage under a rainbow of arches, with its audience, a grove and a boating pond.</summary>
internal sealed class ConcertPark : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddStage);
        On(0, 1, () =>
        {
            Grove(PropKinds.ParkTree, 8, 0.55f, 1.5f);
            Marquee(0, -0.05f, 0.24f, Violet);
        });
        On(1, 0, () =>
        {
            Basin(0, 0, 0, 0.24f);
            Parade(0, 0, 0.52f, 4, 2.4f, Swan);
        });
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddStage()
    {
        Color[] rainbow = [Red, Orange, Gold, Lawn, SkyGlass, Violet];
        Box(0, 0, 0.17f, 1.48f, 0.1f, 0.42f, Plank);
        // Each arch is 0.08 smaller in radius and 0.02 nearer the audience than the one before, so
        // radii run from 0.7 to 0.3 and no colour hides another.
        foreach ((int i, Color color) in rainbow.Index())
            AddArch(0.7f - i * 0.08f, 0.3f - i * 0.02f, color);
        Box(0, 0.1f, 0.27f, 0.56f, 0.34f, 0.02f, Window);
        BothSides(side =>
        {
            Box(side * 0.62f, 0, -0.1f, 0.14f, 0.32f, 0.12f, Iron);
            // The two cones sit at heights 0.10 and 0.24 on the same loudspeaker.
            BothSides(cone => Ball(side * 0.62f, 0.17f + cone * 0.07f, -0.15f, new Vector3(0.05f, 0.05f, 0.02f), Stone));
            Crowd(side * 0.25f, -0.38f, 12);
        });
        // The row bobs as one because a single Moving wraps it. Its rest height of 0.115 leaves
        // 0.015 above the deck, the same as the size of the bob.
        Moving(0, 0.115f, 0.05f, Motion.Bob(new(0, 0.015f, 0), 0.6f), () => Along(0.6f, 0.2f, x => Put(PropKinds.Passerby, x, 0, 0, 1.8f)));
    }

    private void AddArch(float radius, float z, Color color)
    {
        const int Steps = 12;
        // Each beam overruns its step by a tenth at both ends, which closes the gaps at the bends.
        // The first and last overruns dip slightly below y = 0.1, into the deck.
        for (int i = 0; i < Steps; i++)
            Beam(PointAt(i - 0.1f), PointAt(i + 1.1f), 0.05f, color, 6);

        Vector3 PointAt(float step) => new(MathF.Cos(MathF.PI * step / Steps) * radius, 0.1f + MathF.Sin(MathF.PI * step / Steps) * radius * 1.15f, z);
    }
}
