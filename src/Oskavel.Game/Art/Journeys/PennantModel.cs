using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>Marks the place that a traveller has left: a flag on a buoy or on a heap of stones.</summary>
internal sealed class PennantModel(JourneyRecipe look, bool isOnWater) : LandmarkModel
{
    protected override void Sculpt()
    {
        if (isOnWater)
            Striped(8, White, look.Coat, (0.07f, -0.02f), (0.08f, 0.03f), (0, 0.12f));
        else
            Rock(0, 0, 0, 0.08f, 0.12f, Stone);
        Flag(0, 0.12f, 0, look.Trim, 1.4f);
    }
}
