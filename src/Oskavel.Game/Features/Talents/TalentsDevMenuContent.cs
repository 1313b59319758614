/*
 * Builds a developer tab that writes unlocks and levels straight into GameModel. No purchase
 * through PerkManager takes place, which is why no coins are spent.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Talents;

/// <summary>Switches talents, unlocks them, and sets their levels without paying.</summary>
public sealed class TalentsDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Talents";

    public override void AddContent()
    {
        List<PerkConfigBase> perks = Require<PerkManager>().Config.Perks;
        _devMenu.CreateToggleButtonForManager<PerkManager>("Enable Talents", TabName);
        _devMenu.CreateButton(
            "Unlock all talents", () => perks.ForEach(static perk => GameModel.SetUnlock(perk.UnlockKey, UnlockState.Unlocked, "DevMenu")), TabName);
        foreach (PerkConfigBase perk in perks)
        {
            string key = perk.GetPerkType().ToSaveKey();
            // The field's first value is read once, while the tab is built. Input is clamped
            // before it is stored: with a MaxLevel of 5, entering 9 stores 5 and entering -2
            // stores 0.
            _devMenu.CreateIntInputButton(
                $"{perk.GetPerkType()}", "Set level", GameModel.GetIntParam(key, 0).Value,
                level => GameModel.SetIntParam(key, Math.Clamp(level, 0, perk.MaxLevel)), TabName);
        }
    }
}
