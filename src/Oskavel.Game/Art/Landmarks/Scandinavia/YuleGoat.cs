/*
 * Builds a straw goat among lamps, with two villagers in front. Sculpt sets body, legs and neck in
 * one turned frame, and AddHead draws the nodding head from a pivot at the top of the neck. Bundle
 * makes nearly all the thick parts and adds the ribbons, so the binding is the same on each.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A great goat of straw, bound with red ribbons, that nods between lanterns.</summary>
internal sealed class YuleGoat : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.58f, Snow, Ice);
        Around(6, 0.5f, _ => Put(PropKinds.StreetLamp, 0, 0, 0, 1.2f), turn: 30);
        using (At(0.03f, 0, 0, yaw: -20))
        {
            Bundle(new(-0.24f, 0.4f, 0), new(0.28f, 0.4f, 0), 0.125f);
            // The nested calls give four legs, one for each pair of end and side. The feet stand
            // further out than the hips, 0.22 against 0.18 along the body.
            BothSides(end => BothSides(side => Bundle(new(end * 0.18f, 0.38f, side * 0.07f), new(end * 0.22f, 0, side * 0.12f), 0.055f)));
            Bundle(new(-0.18f, 0.42f, 0), new(-0.23f, 0.7f, 0), 0.08f);
            Beam(new(0.26f, 0.46f, 0), new(0.37f, 0.59f, 0), 0.035f, Straw, 6);
            Ball(0.06f, 0.5f, 0, new Vector3(0.2f, 0.045f, 0.09f), Snow);
            // The neck ends at 0.7, just below this pivot, so a change to the neck has to move the
            // head too.
            Moving(-0.23f, 0.72f, 0, Motion.Swing(new(0, 10, 9), 3.5f), AddHead);
        }

        BothSides(side => Put(PropKinds.Villager, 0.06f + side * 0.07f, 0, -0.4f, 1.1f + side * 0.2f));
    }

    private void AddHead()
    {
        Bundle(new(0.07f, 0.02f, 0), new(-0.2f, -0.02f, 0), 0.066f);
        Beam(new(-0.15f, -0.05f, 0), new(-0.16f, -0.18f, 0), 0.022f, Straw);
        // The horns rise to 0.25, bend back over the neck and curl down again, while z grows from
        // 0.03 to 0.11 and spreads them.
        BothSides(side => Line(
            0.024f, Ochre, new(-0.02f, 0.05f, side * 0.03f), new(0.02f, 0.19f, side * 0.05f), new(0.13f, 0.25f, side * 0.07f),
            new(0.24f, 0.19f, side * 0.09f), new(0.26f, 0.07f, side * 0.1f), new(0.18f, 0.01f, side * 0.11f)));
    }

    /// <summary>
    /// Lays a straw beam and two red bands over it. A band is a tenth of the length, so the body of
    /// 0.52 gets bands 0.052 wide.
    /// </summary>
    private void Bundle(Vector3 from, Vector3 to, float radius)
    {
        Beam(from, to, radius, Straw, 8);
        // The bands start at these parts of the length and are 0.008 thicker than the straw, or
        // they would vanish inside it.
        foreach (float part in (ReadOnlySpan<float>)[0.3f, 0.72f])
            Beam(Vector3.Lerp(from, to, part), Vector3.Lerp(from, to, part + 0.1f), radius + 0.008f, Red, 8);
    }
}
