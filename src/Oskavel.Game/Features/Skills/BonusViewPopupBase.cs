using Oskavel.Engine.Streams;
using Oskavel.Game.Features.Skills.Boosters;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Skills;

/// <summary>Shows the boosters that the player has chosen, by their numbers. Each skin has its own.</summary>
public abstract class BonusViewPopupBase : PopupWithData<IReadOnlyReactiveMap<int, BaseBoosterHandler>>
{
    public override Type GetViewType() => typeof(BonusViewPopupBase);
}
