/*
 * Sculpts a cherry tree whose trunk and boughs stand still while the crown sways as one group with
 * its lanterns. The bough tips end inside the blossom, so the crown's small swing doesn't bare
 * them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A cherry tree of a thousand years, with a holy rope, lanterns and falling petals.</summary>
internal sealed class AncientCherry : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.68f, Lawn);
        // Multiplying by 7 scatters the petals: the offsets go 0, 7, 4, 1, 8 and so on, and ten
        // steps use every value from 0 to 9 once.
        Around(20, 0.3f, i => Ball(0, 0.003f, -(i * 7 % 10) * 0.033f, new Vector3(0.05f, 0.006f, 0.04f), Shade(Pink, 0.45f)));
        Color bark = Shade(Timber, -0.2f);
        Lathe(7, bark, (0.19f, 0), (0.11f, 0.09f), (0.09f, 0.3f), (0.12f, 0.5f));
        Drum(0.17f, 0.118f, 0.035f, Cream, 8);
        Around(6, 0.122f, _ => Box(0, 0.1f, 0, 0.028f, 0.07f, 0.006f, White));
        Around(5, 0, _ => Line(0.035f, bark, new(0, 0.38f, 0), new(0, 0.55f, -0.2f), new(0, 0.64f, -0.42f)));
        Torii(0.12f, 0, -0.56f, 0.28f);
        Box(-0.36f, 0, -0.36f, 0.24f, 0.012f, 0.18f, Red);
        // Heights inside count from the pivot at 0.45, so the lower blossom sits at 0.67 or 0.73.
        // The shade values climb towards the top, from -0.04 up to 0.5.
        Moving(0, 0.45f, 0, Motion.Swing(new(1.5f, 2, 2), 6), () =>
        {
            Around(8, 0.43f, i =>
            {
                Ball(0, 0.22f + i % 2 * 0.06f, 0, new Vector3(0.2f, 0.13f, 0.19f), Shade(JapaneseNature.Blossom, i % 3 * 0.12f - 0.04f));
                Beam(new(0, 0.2f, -0.1f), new(0, 0.02f, -0.1f), 0.004f, Iron);
                PaperLantern(0, 0, -0.1f, i % 2 == 0 ? Lamp : Red, 1.2f);
            });
            Around(5, 0.23f, i => Ball(0, 0.42f, 0, new Vector3(0.21f, 0.14f, 0.2f), Shade(JapaneseNature.Blossom, 0.2f + i % 2 * 0.15f)));
            Ball(0, 0.55f, 0, new Vector3(0.2f, 0.13f, 0.2f), Shade(JapaneseNature.Blossom, 0.5f));
        });
        Petals(0.72f, 0.7f);
    }
}
