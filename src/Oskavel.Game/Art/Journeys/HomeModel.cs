/*
 * Sculpts a journey's starting place as one of two small scenes, chosen by isOnWater. Sculpt first
 * moves the origin off the middle of the tile, so the landing stage and the tent are both drawn
 * around their own centre.
 */
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>Where a traveller sets out, off the middle of the tile: a landing stage on water, a tent on land.</summary>
internal sealed class HomeModel(JourneyRecipe look, bool isOnWater) : LandmarkModel
{
    protected override void Sculpt()
    {
        using (isOnWater ? At(0, 0, 0.6f) : At(-0.48f, 0, 0.28f))
        {
            if (isOnWater)
                AddLandingStage();
            else
                AddTent();
        }
    }

    private void AddLandingStage()
    {
        const int Planks = 7;
        // Whole-number division makes the middle plank number 3, so x runs from -0.225 to 0.225.
        // An even count would sit off centre. The 0.075 step leaves gaps of 0.007.
        for (int i = 0; i < Planks; i++)
            Box((i - Planks / 2) * 0.075f, 0.06f, 0, 0.068f, 0.02f, 0.22f, Shade(Plank, i % 2 * -0.12f));
        BothSides(end => BothSides(side => Beam(new(end * 0.25f, -0.03f, side * 0.11f), new(end * 0.25f, 0.14f, side * 0.11f), 0.02f, Timber, 6)));
        Box(-0.13f, 0.08f, 0.03f, 0.09f, 0.08f, 0.09f, look.Trim);
        using (At(0.11f, 0.095f, 0, pitch: 90))
            Hoop(0.045f, 0.016f, look.Coat, 8);
    }

    private void AddTent()
    {
        Striped(8, White, look.Trim, (0.2f, 0), (0.17f, 0.16f), (0, 0.4f));
        Arch(0, 0, -0.2f, 0.08f, 0.14f, Timber);
    }
}
