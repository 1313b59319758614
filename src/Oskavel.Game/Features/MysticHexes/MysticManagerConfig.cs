using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.MysticHexes;

public sealed class MysticManagerConfig : ManagerConfigBase
{
    public bool IsActivationBounceEnable { get; set; }

    /// <summary>Null for no effect.</summary>
    [JsonIgnore]
    public ITemplate<PoolableFx>? ActivationFx { get; set; } = TileEffects.Convert;

    public IReadOnlyList<MysticReward> MysticRewardSettings { get; set; } = [];

    /// <summary>Seconds from an activation until its reward is shown.</summary>
    public float MysticUITextDelay { get; set; } = 0.7f;

    /// <summary>Seconds between the activations that one placement causes.</summary>
    public float ActivationDelayStep { get; set; } = 0.1f;

    /// <summary>How high above the hex its reward is shown.</summary>
    public float MysticUITextVerticalOffset { get; set; } = 1;

    public SoundPlacements MysticTouchedSound { get; set; } = SoundPlacements.CONNECT_TO_MYSTIC;
    public SoundPlacements MysticActivatedSound { get; set; } = SoundPlacements.MYSTIC_ACTIVATED;

    /// <summary>Returns 0 for a count without a setting.</summary>
    public int GetRewardAmountForActivation(int neighboursToActivate) =>
        MysticRewardSettings.FirstOrDefault(reward => reward.NeighboursToActivateCount == neighboursToActivate)?.RewardCount ?? 0;
}
