using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>The offer on the screen, as it is saved with a level.</summary>
public sealed record ShownHudOffer(HudOfferTypes Type, RarityType Rarity, int RewardCount, CoverTypes Cover, float SecondsLeft);
