using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Knows the boosters that are active in the level.</summary>
public sealed class BoosterManager : Component
{
    private readonly List<BaseBoosterHandler> _activeBoosters = [];

    /// <summary>What the first active booster of a kind adds for a cover; 0 without one.</summary>
    public int GetBonusValue<T>(CoverTypes type)
        where T : BaseBoosterHandler
    {
        foreach (BaseBoosterHandler booster in _activeBoosters)
        {
            if (booster is T && booster.CoverType == type)
                return booster.GetBonus();
        }

        return 0;
    }
}
