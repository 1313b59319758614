namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>A reward that the player has earned with the publisher.</summary>
/// <param name="duration">In seconds, for what lasts a while.</param>
/// <param name="localizationCode">The code of the text that describes it.</param>
public sealed record QNRewardData(QNRiiRewardType rewardType, int amount, int duration, string localizationCode);
