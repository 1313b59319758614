/*
 * Builds an ice palace from the ground up: a six-sided hall, six spires around a tall middle one,
 * a turning star and two wandering curtains of light. Sculpt places everything, AddSpire draws
 * both sizes of spire, and AddCurtain draws one curtain around the centre. The curtains sit in
 * nested moving parts, so that the orbit carries both while each pulses at its own offset.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A palace of ice, around whose spires the northern lights wander.</summary>
internal sealed class AuroraPalace : LandmarkModel
{
    private static readonly Color Glow = Color.Parse("5CF5B0");

    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.68f, Shade(Blue, 0.25f), Snow);
        Drum(0, 0.52f, 0.04f, Snow, 6);
        Drum(0.04f, 0.36f, 0.2f, Ice, 6);
        Around(6, 0.36f, _ => Arch(0, 0.04f, 0, 0.1f, 0.15f, Candle, White));
        Lathe(6, Snow, (0.39f, 0.24f), (0.18f, 0.33f));
        // The turn of 30 is half of the 60 degree step, which sets the spires between the doors.
        // Their heights alternate between 0.28 and 0.35.
        Around(6, 0.43f, i => AddSpire(0.07f, 0.28f + i % 2 * 0.07f), turn: 30);
        AddSpire(0.16f, 0.62f);
        // The tip of the middle spire lies at 0.62 + 0.16 * 2.6 = 1.036, so the star has to rise
        // with any change to that spire.
        Moving(0, 1.08f, 0, Motion.Spin(Vector3.UnitY, 6), () => Star(0.08f, Gold));
        Moving(0, 0.58f, 0, Motion.Orbit(Vector3.UnitY, 22), () => Around(2, 0, i =>
            Moving(0, 0, 0, Motion.Pulse(new(0.04f, 0.2f, 0.04f), 3, i * 0.4f), AddCurtain)));
    }

    /// <summary>
    /// All widths and the cap follow from radius and tall. The cap starts at 1.25 times the radius,
    /// wider than the shaft, and so forms eaves.
    /// </summary>
    private void AddSpire(float radius, float tall)
    {
        Striped(6, Ice, Shade(Ice, 0.4f), (radius * 1.1f, 0), (radius, tall));
        Around(3, radius * 1.03f, _ => Arch(0, 0, 0, radius * 0.5f, tall * 0.24f, Candle), tall * 0.66f);
        Striped(6, Pool, Shade(Blue, 0.35f), (radius * 1.25f, tall), (0, tall + radius * 2.6f));
    }

    private void AddCurtain()
    {
        const int Folds = 14;
        for (int i = 0; i < Folds; i++)
        {
            // Each fold starts at the hem point where the last one ended, which keeps the lower
            // edge closed. The sine makes a band about 0.019 high at the ends and 0.072 in the
            // middle.
            Vector3 one = Hem(i), next = Hem(i + 1), up = new(0, 0.012f + 0.06f * MathF.Sin(MathF.PI * (i + 0.5f) / Folds), 0);
            for (int band = 0; band < 3; band++)
                Sheet(Color.Lerp(Glow, Shade(Violet, 0.35f), band * band / 4f), one + up * band, next + up * band, next + up * (band + 1), one + up * (band + 1));
        }

        // Fourteen steps of 0.17 radians cover about 136 degrees, so two curtains leave gaps
        // between them. The second sine moves the radius between 0.41 and 0.51 for the folds.
        static Vector3 Hem(int fold)
        {
            (float sin, float cos) = MathF.SinCos(fold * 0.17f);
            return new Vector3(cos, 0, sin) * (0.46f + 0.05f * MathF.Sin(fold * 1.1f)) + Vector3.UnitY * fold * 0.008f;
        }
    }
}
