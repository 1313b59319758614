/*
 * Models two animals in one: the adult's trunk with the young seated on it, then the adult's head
 * after the Joint call. The young comes before that call, so it is not among the head shapes.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A thick-furred monkey with a red face that carries its young on its back.</summary>
internal sealed class SnowMonkey : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.14f, Beats = 2, Crouch = 0.2f, HeadDip = 40, RestingHeadTurn = 70 };
    public override string[] Coats => ["D2BC9E", "B9A285"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        // The young's colour is a shade of the coat, so the two stay matched in either coat.
        Color skin = Color.Parse("EE6F66"), young = Sculptor.Shade(coat, -0.25f);
        Blob(new(0, 0.44f, 0), new(0.2f, 0.2f, 0.31f), coat, pitch: -10);
        // Its underside is at 0.58, below the top of the adult's back at about 0.64, so the two
        // overlap without a gap.
        Blob(new(0, 0.68f, -0.1f), new(0.09f, 0.1f, 0.11f), young);
        Blob(new(0, 0.81f, -0.04f), new(0.08f), young);
        Blob(new(0, 0.805f, 0.005f), new(0.052f), skin);
        Legs(new(0.12f, 0.38f, 0.18f), 0.055f, coat, young);
        Tail(new(0, 0.48f, -0.28f), new(0, 0.56f, -0.37f), 0.04f, 0.03f, coat);

        Joint(Joints.Head, new(0, 0.52f, 0.22f));
        Blob(new(0, 0.64f, 0.33f), new(0.17f, 0.165f, 0.15f), Sculptor.Shade(coat, 0.2f));
        Blob(new(0, 0.645f, 0.425f), new(0.105f, 0.1f, 0.07f), skin);
        Blob(new(0, 0.59f, 0.47f), new(0.06f, 0.048f, 0.05f), skin);
        Eyes(new(0.045f, 0.675f, 0.48f));
    }
}
