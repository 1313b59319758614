/*
 * Adds a developer menu button that toggles the combo manager, under the tab path in TabName.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Rewards.ComboMatching;

public sealed class ComboMatchingDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/ComboMatching";

    public override void AddContent() => _devMenu.CreateToggleButtonForManager<ComboMatchingManager>("Enable ComboMatching", TabName);
}
