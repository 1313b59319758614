/*
 * Read through TryGetTurnCount, which returns 0 for rules without it.
 */
namespace Oskavel.Game.Levels.Rules;

public interface ITurnRule
{
    int TurnCount { get; }
}
