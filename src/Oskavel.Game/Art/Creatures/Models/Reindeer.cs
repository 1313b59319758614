/*
 * Sculpts the trunk, legs and tail, then opens the head joint for the ruff, collar, face and
 * antlers. Each antler is a chain of limbs through named points, mirrored by side.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A stocky reindeer with a white ruff, a red collar and sweeping antlers.</summary>
internal sealed class Reindeer : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.14f, Crouch = 0.3f, HeadDip = 85 };
    public override string[] Coats => ["8F6B4E", "AD8C6C"];
    public override float Size => 0.35f;

    protected override void Sculpt(Color coat)
    {
        Color antler = Color.Parse("C79A5E");
        Blob(new(0, 0.54f, 0), new(0.19f, 0.19f, 0.39f), coat);
        Legs(new(0.1f, 0.45f, 0.22f), 0.042f, coat, Dark);
        Tail(new(0, 0.62f, -0.35f), new(0, 0.66f, -0.45f), 0.05f, 0.03f, Cream);

        Joint(Joints.Head, new(0, 0.52f, 0.25f));
        Limb(new(0, 0.53f, 0.28f), new(0, 0.76f, 0.44f), 0.15f, 0.09f, Cream);
        // A flat disc whose pitch of 35 sets it square to the neck, which climbs at about 55
        // degrees. Its radius of 0.135 exceeds the neck's 0.109 or so there, so the rim shows as a
        // collar.
        Blob(new(0, 0.68f, 0.39f), new(0.135f, 0.035f, 0.135f), Color.Parse("DB3430"), pitch: 35);
        Limb(new(0, 0.83f, 0.46f), new(0, 0.78f, 0.66f), 0.1f, 0.06f, coat);
        Blob(new(0, 0.79f, 0.71f), new(0.036f), Dark);
        Eyes(new(0.08f, 0.86f, 0.54f));
        Pair(side =>
        {
            // The main beam and its branches share these points, so moving one keeps the antler
            // connected. The beam's radius is 0.024 on both sides of the bend.
            Vector3 root = new(side * 0.05f, 0.9f, 0.45f), bend = new(side * 0.22f, 1.12f, 0.26f), tip = new(side * 0.2f, 1.36f, 0.44f);
            Limb(new(side * 0.08f, 0.86f, 0.42f), new(side * 0.2f, 0.88f, 0.38f), 0.035f, 0.014f, coat);
            Limb(root, bend, 0.028f, 0.024f, antler);
            Limb(bend, tip, 0.024f, 0.014f, antler);
            Limb(root, new(side * 0.09f, 1.04f, 0.62f), 0.02f, 0.012f, antler);
            Limb(bend, new(side * 0.33f, 1.24f, 0.16f), 0.02f, 0.01f, antler);
        });
    }
}
