/*
 * Shapes the orca as one run of ellipsoids and a tail limb, with no Joint call. The body is
 * centred 0.05 above zero, and pale patches are laid over it where they stand proud of the coat.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>An orca that shows its back, its tall fin and its flukes.</summary>
internal sealed class Orca : CreatureModel
{
    public override Gait Gait => Gait.Swimming with { Speed = 0.17f, HeadDip = 5, BodyDip = 28, RestingHeadTurn = 5 };
    public override string[] Coats => ["262A38", "363C4E"];
    public override float Size => 0.36f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.05f, 0.05f), new(0.21f, 0.21f, 0.5f), coat);
        Blob(new(0, 0.02f, 0.36f), new(0.165f, 0.08f, 0.21f), Cream);
        Blob(new(0, 0.22f, -0.12f), new(0.11f, 0.035f, 0.1f), Color.Parse("AEB6C4"));
        // The negative pitch leans the top of the fin backwards, and it ends near height 0.51.
        Blob(new(0, 0.32f, 0.02f), new(0.025f, 0.2f, 0.085f), coat, pitch: -18);
        Pair(side =>
        {
            Blob(new(side * 0.145f, 0.15f, 0.28f), new(0.035f, 0.04f, 0.085f), Cream);
            Blob(new(side * 0.27f, 0.04f, 0.12f), new(0.06f, 0.02f, 0.14f), coat, yaw: side * 125);
        });
        Tail(new(0, 0.06f, -0.33f), new(0, 0.17f, -0.62f), 0.12f, 0.04f, coat);
        // A yaw of 120 points the long axis outwards and back; the flukes sit at 0.19 because the
        // tail limb rises to 0.17.
        Pair(side => Blob(new(side * 0.11f, 0.19f, -0.69f), new(0.06f, 0.02f, 0.15f), coat, yaw: side * 120));
    }
}
