/*
 * Sculpts a pagoda on a stone base, raised by the base's height of 0.07, in a court with fourfold
 * symmetry. Four lantern-lined paths surround it, and trees stand between them.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A red pagoda of five storeys in a court of lanterns and blossom.</summary>
internal sealed class FiveRoofPagoda : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Floor(0.76f, Cream, Slate);
        StoneBase(0, 0, 0.28f, 0.07f);
        using (At(0, 0.07f, 0))
            Pagoda(0, 0, 0, 5, 0.73f);
        // The 45 degree turn keeps the trees off the paths below. Even and odd places alternate,
        // so like trees face each other.
        Around(4, 0.56f, i => Put(i % 2 == 0 ? PropKinds.CherryTree : PropKinds.Maple, 0, 0, 0, 1.3f), turn: 45);
        Around(4, 0.54f, _ =>
        {
            Box(0, 0, 0, 0.14f, 0.008f, 0.38f, Stone);
            BothSides(side => Put(PropKinds.StoneLantern, side * 0.14f, 0, 0, 1.2f));
        });
        Torii(0, 0, -0.68f, 0.3f);
        Petals(0.52f, 0.9f);
    }
}
