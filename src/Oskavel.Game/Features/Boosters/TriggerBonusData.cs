using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Tells the player that a booster has acted.</summary>
/// <param name="Amount">0 when the booster has added nothing that is counted.</param>
public sealed record TriggerBonusData(BiomeTypes BiomeType, IBonusInfo Bonus, SessionResourceTypes Resource, int Amount);
