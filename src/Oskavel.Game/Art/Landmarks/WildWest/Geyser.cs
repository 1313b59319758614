/*
 * Lays coloured rings on the ground, sets five raised pools around a cone and lets a column of
 * water pulse from its crater. Sculpt works from the ground up, and the water is one moving group.
 */
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A geyser that rises from terraces of hot springs in the colours of the rainbow.</summary>
internal sealed class Geyser : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.66f, Orange, Cream, 13);
        // The three rings share one height, so each starts at the radius where the last ended and
        // none overlap.
        Lathe(13, Gold, (0.56f, 0.003f), (0.48f, 0.003f));
        Lathe(13, Lawn, (0.48f, 0.003f), (0.43f, 0.003f));
        Lathe(13, Teal, (0.43f, 0.003f), (0, 0.003f));
        Around(5, 0.22f, i =>
        {
            // Gives the order 0, 2, 4, 1, 3, so five different heights from 0.05 to 0.162 stand
            // mixed.
            float tall = 0.05f + i * 2 % 5 * 0.028f;
            Lathe(9, White, (0.1f, 0), (0.135f, tall), (0.11f, tall));
            Lathe(9, i % 2 == 0 ? Pool : Blue, (0.11f, tall), (0, tall));
            if (i % 2 == 0)
                Sculptor.Smoke(new(0, tall, 0), 0.06f);
        });
        Lathe(9, Cream, (0.19f, 0), (0.13f, 0.18f), (0.085f, 0.28f), (0, 0.26f));
        // The origin lies just under the crater floor at 0.26, which hides the foot of the column.
        Moving(0, 0.25f, 0, Motion.Pulse(new(0.06f, 0.2f, 0.06f), 4), () =>
        {
            Striped(8, Spray, Shade(Pool, 0.5f), (0.04f, 0), (0.05f, 0.3f), (0.09f, 0.54f));
            Ball(0, 0.6f, 0, 0.1f, Spray);
            Around(5, 0.09f, i => Ball(0, 0.53f + i % 2 * 0.04f, 0, 0.07f, Spray));
            Fountain(0, 0.55f, 0, 0.3f, 0.14f, 0.42f);
        });
    }
}
