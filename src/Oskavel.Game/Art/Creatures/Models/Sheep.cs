/*
 * Piles overlapping ellipsoids of the coat colour into a fleece, then sets dark legs beneath it.
 * The head follows its Joint call and carries a wool cap above the face.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A cloud of wool with a dark face.</summary>
internal sealed class Sheep : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.1f, Crouch = 0.2f, Beats = 1.8f };
    public override string[] Coats => ["FFFBF2", "F3E9D8", "FFFFFF"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Color face = Color.Parse("4A3F42");
        Blob(new(0, 0.46f, 0), new(0.26f, 0.24f, 0.38f), coat);
        // The nested pairs give four puffs, at each sign of x 0.13 and z 0.17. They reach x 0.31,
        // beyond the body's 0.26, which makes the outline lumpy.
        Pair(side => Pair(end => Blob(new(side * 0.13f, 0.52f, end * 0.17f), new(0.18f), coat)));
        Blob(new(0, 0.6f, 0), new(0.18f, 0.16f, 0.24f), coat);
        Legs(new(0.12f, 0.3f, 0.19f), 0.038f, face, Dark);
        Tail(new(0, 0.52f, -0.36f), new(0, 0.43f, -0.44f), 0.05f, 0.06f, coat);

        Joint(Joints.Head, new(0, 0.46f, 0.26f));
        // The positive pitch tips the muzzle down.
        Blob(new(0, 0.6f, 0.49f), new(0.105f, 0.115f, 0.16f), face, pitch: 25);
        Blob(new(0, 0.69f, 0.42f), new(0.115f, 0.08f, 0.11f), coat);
        Pair(side => Blob(new(side * 0.15f, 0.63f, 0.42f), new(0.075f, 0.025f, 0.04f), face));
        Eyes(new(0.08f, 0.63f, 0.54f), Cream);
    }
}
