/*
 * Sculpts the snowy variant of a production's hall, tower, windmill, shed roof and cap. Each
 * override draws with the sculptor given to the constructor, at the place where it stands, so a
 * caller sets that place first, as Site.Build does. NordicHouses makes the walls and roofs, and
 * Tower stacks two calls of Cap.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Productions;

/// <summary>Painted boards with white trim on a footing of stone, under snow.</summary>
internal sealed class NordicArchitecture(Sculptor sculptor, Color wall, Color roof) : Architecture(sculptor, wall, roof)
{
    public override void Hall(float wide, float deep, int storeys)
    {
        var size = new Vector3(wide, storeys * Storey + 0.03f, deep);
        NordicHouses.Lodge(S, Vector3.Zero, size, Wall, Roof, isDetailed: true);
        S.Block(Vector3.Zero, new Vector3(wide + 0.02f, 0.03f, deep + 0.02f), S.Palette.Rock);
        Facade front = Facade.Around(S, Vector3.Zero, size)[0];
        front.Arch(Snow, 0, 0, 0.095f, 0.15f, layer: 6);
        // The door lies one layer above its white surround and is 0.025 narrower and 0.02 lower,
        // which leaves a rim of 0.0125 at each side.
        front.Arch(Tar, 0, 0, 0.07f, 0.13f, layer: 7);
        Fittings.Chimney(S, new Vector3(wide * 0.28f, size.Y, deep * 0.12f), deep * 0.62f + 0.06f);
    }

    public override void Tower(float tall)
    {
        NordicHouses.Walls(S, Vector3.Zero, new Vector3(0.16f, tall, 0.16f), Wall, isDetailed: true);
        Cap(new Vector3(0, tall, 0), 0.14f);
        Fittings.Flag(S, Cap(new Vector3(0, tall + 0.13f, 0), 0.08f));
    }

    /// <summary>A post mill: a whole hut on a trestle.</summary>
    public override void Windmill(float tall)
    {
        float legs = tall * 0.35f, sail = tall * 0.6f;
        Fittings.Trestle(S, 0.15f, 0.08f, legs, Tar);
        NordicHouses.Lodge(S, new Vector3(0, legs, 0), new Vector3(0.26f, tall - legs, 0.24f), Wall, Roof, isDetailed: true);
        Fittings.Flag(S, new Vector3(0, tall + 0.16f, 0));

        // With tall = 1 the hub is at 0.96 and the longest arm reaches 0.6 * 1.06 = 0.636, so its
        // tips pass 0.324 above the ground.
        Vector3 hub = new(0, tall - 0.04f, -0.19f);
        S.Rod(hub with { Z = 0 }, hub - new Vector3(0, 0, 0.02f), 0.026f, 6, Tar, Fittings.Gold);
        S.Wheel(hub, 6, Straw, new(sail * 0.25f, 0, 0), new(sail, 0, 0), new(sail, sail * 0.28f, 0.01f), new(sail * 0.25f, sail * 0.12f, 0.01f));
        S.Wheel(hub, 6, Tar, new(0, -0.02f, 0), new(sail * 1.06f, -0.016f, 0), new(sail * 1.06f, 0, 0), new(0, 0, 0));
    }

    protected override void ShedRoof(float wide, float deep) =>
        NordicHouses.SnowRoof(S, Vector3.Zero, new Vector3(wide, Storey, deep), deep * 0.45f, Wall, Roof);

    protected override Vector3 Cap(Vector3 foot, float radius)
    {
        // Heights and radii both follow the radius: 0.14 gives snow from 0.056 up to a point at
        // 0.21. The base's result is passed on because Tower sets its flag there.
        S.Turned(10, [new(radius * 0.4f, radius * 0.78f, Snow), new(radius * 0.95f, radius * 0.42f, Snow), new(radius * 1.5f, 0, Snow)], foot);
        return base.Cap(foot, radius);
    }
}
