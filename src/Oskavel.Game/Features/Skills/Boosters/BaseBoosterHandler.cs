using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Something that makes a kind of reward larger while a level is played.</summary>
public abstract class BaseBoosterHandler
{
    /// <summary>A number of its own for each kind, and for each cover where the kind has one.</summary>
    public abstract int Id { get; }

    /// <summary>The cover that it affects; CoverTypes.None when it affects all.</summary>
    public abstract CoverTypes CoverType { get; }

    public abstract int GetBonus();
}
