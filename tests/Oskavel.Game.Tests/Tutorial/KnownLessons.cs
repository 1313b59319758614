using Oskavel.Engine.Scenes;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Tutorial;

/// <summary>For a player who knows some lessons already.</summary>
internal static class KnownLessons
{
    public static void CompleteLessons(this World world, Func<TutorialStep, bool> which)
    {
        foreach (TutorialStep step in world.FindAll<TutorialStep>(includeInactive: true).Where(which))
            step.CompleteStep();
    }
}
