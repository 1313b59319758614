using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>What a chest gives of one kind of thing.</summary>
/// <param name="Type">Null for the coins that replace things when there are none left; they have no rarity either.</param>
/// <param name="Amount">The mean of many openings: 0.2 comes in every fifth chest.</param>
public sealed record ChestChance(GameContentTypes? Type, RarityType? Rarity, float Amount);
