using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>What the conditions of one offer look at.</summary>
/// <param name="ShowCount">How often the offer's kind was shown in this level.</param>
/// <param name="UsageCount">How often it was taken.</param>
public sealed record HudOfferSituation(Session Session, int ShowCount, int UsageCount, IReadOnlyList<SuperTile> SuperTiles, IReadOnlyList<BaseGoal> Goals)
{
    public int TilesLeft => Session.GetResourceCount(SessionResourceTypes.Tiles);
}
