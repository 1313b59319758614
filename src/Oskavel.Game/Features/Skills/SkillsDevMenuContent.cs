/*
 * Adds a developer page with a toggle for SkillsManager and a button that unlocks the skills
 * through GameModel.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Skills;

/// <summary>Switches the skills, and unlocks them from the next level on.</summary>
public sealed class SkillsDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Skills";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<SkillsManager>("Skills", TabName);
        _devMenu.CreateButton("Unlock All", UnlockAll, TabName);
    }

    private static void UnlockAll()
    {
        if (Runtime.Current.World.Find<SkillsManager>() is not { } manager)
            return;

        // Skills without an unlock key are skipped. With global charges, an enabled SkillsManager
        // answers each change from Locked to Unlocked with one stored charge.
        foreach (string key in Enum.GetValues<SkillTypes>().Select(manager.Config.GetSkillUnlockKey).Where(static key => !string.IsNullOrWhiteSpace(key)))
            GameModel.SetUnlock(key, UnlockState.Unlocked, "DevMenu Skills");
    }
}
