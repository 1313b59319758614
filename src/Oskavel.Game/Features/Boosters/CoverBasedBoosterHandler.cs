using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Features.Boosters;

/// <summary>An active booster that answers only for its own cover.</summary>
public abstract class CoverBasedBoosterHandler<T>(T booster) : BaseBoosterHandler<T>(booster)
    where T : CoverBasedBooster
{
    public override CoverTypes CoverType => Booster.CoverType;
}
