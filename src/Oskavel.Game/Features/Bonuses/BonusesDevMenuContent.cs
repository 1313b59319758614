using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Switches bonuses, and offers or applies them out of turn.</summary>
public sealed class BonusesDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Bonuses";

    public override void AddContent()
    {
        BonusTypes[] types = Enum.GetValues<BonusTypes>();
        _devMenu.CreateToggleButtonForManager<BonusManager>("Bonuses", TabName);
        _devMenu.CreateButton("Add Bonus", () => FindManager()?.DebugAddBonus(), TabName);
        _devMenu.CreateDropDown("Get bonus", types.Select(type => $"{type} ({(int)type})"), index => Offer(types[index]), TabName);
        _devMenu.CreateDropDown(
            "Offer more often", types.Select(type => $"{type}"), index => FindEnabled<BonusManager>()?.SetDebugNBonusWeights(types[index]), TabName);
        _devMenu.CreateButton("Level-up All Available Boosters", () => FindManager()?.DebugAddAllBonuses(), TabName);
    }

    private BonusManager? FindManager() => FindSession() == null ? null : FindEnabled<BonusManager>();

    private void Offer(BonusTypes type)
    {
        if (FindManager() is { } manager)
            TaskUtils.AvoidUnobserved(manager.DevBonusSelection(type));
    }
}
