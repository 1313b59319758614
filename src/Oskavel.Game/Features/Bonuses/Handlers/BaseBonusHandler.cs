using System.Numerics;

namespace Oskavel.Game.Features.Bonuses.Handlers;

/// <summary>Applies one bonus, once.</summary>
public abstract class BaseBonusHandler
{
    /// <summary>The viewport position from which all that a bonus gives starts to fly.</summary>
    public static readonly Vector2 ScreenCenter = new(0.5f);

    protected const string Placement = "bonus_reward";

    public abstract void Use();
}
