/*
 * Builds a seated troll from balls and beams, with a lantern and a head that move. Sculpt makes
 * the body, limbs and rocks, and AddHead makes all that turns with the head, even the spruce on
 * top. Hand and lantern are tied only by their numbers, so an arm can't be moved alone.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A mossy troll with a spruce on his head, who sits among the rocks and swings a lantern.</summary>
internal sealed class MountainTroll : LandmarkModel
{
    /// <summary>
    /// Toes, nose and moss cap derive from or reuse these two, so a change keeps the troll in one
    /// tone.
    /// </summary>
    private static readonly Color Skin = Color.Parse("B79C82"), Moss = Color.Parse("5E9A55");

    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.64f, Snow, Slate);
        // The rocks differ in height, 0.44 for side 1 and 0.28 for side -1, so that the back
        // doesn't look mirrored.
        BothSides(side => Rock(side * 0.3f, 0, 0.3f, 0.24f, 0.36f + side * 0.08f, Slate, Snow));
        Ball(0, 0.27f, 0.06f, new Vector3(0.3f, 0.32f, 0.26f), Moss);
        Box(-0.1f, 0.26f, -0.185f, 0.09f, 0.08f, 0.02f, Red);
        BothSides(side =>
        {
            Beam(new(side * 0.13f, 0.09f, -0.05f), new(side * 0.24f, 0.07f, -0.38f), 0.085f, Tar, 7);
            Ball(side * 0.25f, 0.11f, -0.43f, new Vector3(0.085f, 0.125f, 0.06f), Skin);
            // The toes run over -1, 0 and 1, which centres the middle one on the foot.
            for (int toe = -1; toe <= 1; toe++)
                Ball(side * 0.25f + toe * 0.048f, 0.22f, -0.44f, 0.03f, Shade(Skin, 0.15f));
        });
        Line(0.06f, Skin, new(-0.24f, 0.44f, 0.04f), new(-0.39f, 0.27f, -0.03f), new(-0.32f, 0.17f, -0.2f));
        // This arm is raised and ends near the ball of the hand below. Arm, hand and the pivot of
        // the lantern have to be moved together.
        Line(0.06f, Skin, new(0.24f, 0.44f, 0.04f), new(0.4f, 0.38f, -0.04f), new(0.47f, 0.52f, -0.18f));
        Ball(0.48f, 0.54f, -0.2f, 0.075f, Skin);
        // The pivot is where the lantern hangs from the hand, so all its parts have negative
        // heights: cord, roof, light from -0.24 to -0.13, and base.
        Moving(0.49f, 0.52f, -0.26f, Motion.Swing(new(0, 0, 16), 2.2f), () =>
        {
            Beam(Vector3.Zero, new(0, -0.1f, 0), 0.008f, Iron);
            Lathe(6, Red, (0.075f, -0.13f), (0, -0.07f));
            Drum(-0.24f, 0.055f, 0.11f, Candle, 6);
            Drum(-0.255f, 0.065f, 0.018f, Red, 6);
        });
        // The pivot at 0.54 lies inside the body, whose top is at 0.59, which hides the neck while
        // the head turns.
        Moving(0, 0.54f, -0.02f, Motion.Swing(new(3, 22, 0), 7), AddHead);
        Put(PropKinds.Villager, 0, 0, -0.5f, 1.1f);
    }

    private void AddHead()
    {
        Ball(0, 0.1f, 0, new Vector3(0.19f, 0.17f, 0.17f), Skin);
        Ball(0, 0.08f, -0.21f, new Vector3(0.06f, 0.062f, 0.11f), Color.Lerp(Skin, Red, 0.3f));
        Ball(0, -0.05f, -0.13f, new Vector3(0.13f, 0.12f, 0.08f), White);
        BothSides(side =>
        {
            Ball(side * 0.075f, 0.16f, -0.135f, 0.04f, White);
            // The pupil reaches to z -0.186 and the white only to -0.175, so the pupil stays
            // visible in front of it.
            Ball(side * 0.072f, 0.168f, -0.167f, 0.019f, Iron);
            Ball(side * 0.22f, 0.13f, 0, new Vector3(0.085f, 0.06f, 0.025f), Skin);
        });
        // The cap is narrower than the skull but rises to 0.30 against 0.27, so it shows on the
        // crown only. The spruce starts inside it.
        Ball(0, 0.22f, 0.04f, new Vector3(0.17f, 0.08f, 0.15f), Moss);
        Put(PropKinds.Spruce, 0.03f, 0.26f, 0.04f, 0.7f);
    }
}
