/*
 * Builds one mesh of an animal or tractor with a wagon behind it, chosen by architecture style.
 * The parts share one sculptor, and each Stand sets the place, turn and scale for the shapes that
 * follow, so the order of the calls matters. Styles without a case of their own get the horse and
 * the sacks.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>The cart of each architecture with the animal or tractor that pulls it. It faces forward, along z.</summary>
internal static class Carts
{
    /// <summary>
    /// Scales the whole cart. Positions given to Stand are multiplied by it as well, or the parts
    /// would grow but not move apart.
    /// </summary>
    private const float Size = 1.25f;
    /// <summary>
    /// The height of the underside of the wagon's box.
    /// </summary>
    private const float Floor = 0.045f;

    private static readonly Color Paint = Color.Parse("E0432F");

    public static Mesh Of(ArchitectureStyles style, Palette palette)
    {
        var builder = new MeshBuilder();
        var s = new Sculptor(builder, palette, NamedRandom.Of("Cart"));
        // Animals are made facing right, so the whole cart is.
        s.Stand(new Vector3(0, 0, 0.08f) * Size, -90, Size);
        if (style == ArchitectureStyles.Desert)
            Life.Camel(s);
        else if (style == ArchitectureStyles.Nordic)
            NordicLife.Reindeer(s);
        else if (style == ArchitectureStyles.City)
            CityScenery.Tractor(s);
        else
            Horse(s);

        // The wagon's middle lies 0.15 behind that of the animal, before scaling; the shafts in
        // Wagon are measured for that distance.
        s.Stand(new Vector3(0, 0, -0.07f) * Size, -90, Size);
        Wagon(s);
        // The round cover takes the place of a load and is drawn in the wagon's own frame, before
        // anything moves the sculptor again.
        if (style == ArchitectureStyles.Frontier)
            s.Rod(new Vector3(-0.07f, 0.1f, 0), new Vector3(0.055f, 0.1f, 0), 0.052f, 8, Color.White, palette.Street);
        else if (style == ArchitectureStyles.Desert)
            Load(Goods.Jars);
        else
            Load(Goods.Sacks);
        return builder.Build("Cart");

        void Load(Action<Sculptor> goods)
        {
            // Replaces the wagon's frame, with goods at 0.55 of the cart's scale. They start at
            // 0.065, inside the box that reaches from 0.045 to 0.085, so they look sunk into it.
            s.Stand(new Vector3(0, Floor + 0.02f, -0.08f) * Size, 0, 0.55f * Size);
            goods(s);
        }
    }

    private static void Wagon(Sculptor s)
    {
        s.Block(new Vector3(0, Floor, 0), new Vector3(0.14f, 0.04f, 0.09f), Paint);
        for (int side = -1; side <= 1; side += 2)
        {
            // The shafts narrow from 0.03 to 0.023, the radius of the horse's body, and end 0.02
            // past the animal's middle, along its flanks.
            Trees.Pole(s, new Vector3(0.06f, 0.06f, 0.03f * side), new Vector3(0.17f, 0.07f, 0.023f * side), 0.005f, 0.005f, s.Palette.Wood);
            for (int axle = -1; axle <= 1; axle += 2)
            {
                // The hub is as high as the wheel's radius, 0.033, so the wheels touch the ground.
                // They start at 0.046, just outside the box's half width of 0.045.
                var hub = new Vector3(0.043f * axle, 0.033f, 0.046f * side);
                s.Rod(hub, hub with { Z = 0.058f * side }, 0.033f, 8, Fittings.Iron, Fittings.Gold);
            }
        }
    }

    private static void Horse(Sculptor s)
    {
        Color coat = Color.Parse("7A4A30"), mane = Color.Parse("F5E6C8");
        // One block stands for a pair of legs. Its open top at 0.05 is hidden in the body, whose
        // underside is at 0.042.
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.033f * side, 0, 0), new Vector3(0.014f, 0.05f, 0.03f), Sculptor.Shade(coat, -0.2f), hasTop: false);
        s.Rod(new Vector3(-0.048f, 0.065f, 0), new Vector3(0.048f, 0.065f, 0), 0.023f, 6, coat, coat);
        s.Rod(new Vector3(0.035f, 0.068f, 0), new Vector3(0.065f, 0.122f, 0), 0.015f, 5, coat, coat);
        s.Rod(new Vector3(0.058f, 0.122f, 0), new Vector3(0.1f, 0.1f, 0), 0.013f, 5, coat, mane);
        Trees.Pole(s, new Vector3(0.02f, 0.085f, 0), new Vector3(0.055f, 0.138f, 0), 0.009f, 0.009f, mane);
    }
}
