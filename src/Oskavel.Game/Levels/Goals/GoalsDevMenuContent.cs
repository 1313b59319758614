/*
 * Adds a developer page that switches the goals manager and completes its current goals; without a
 * manager the button does nothing.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Levels.Goals;

public sealed class GoalsDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Goals";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<GoalsManager>("Enable goals", TabName);
        _devMenu.CreateButton("Complete All Goals", static () => FindObjectOfType<GoalsManager>()?.DebugCompleteAllGoals(), TabName);
    }
}
