using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>Marks a matching tile in the hand, with the tiles that it pays wherever it is placed.</summary>
public sealed class MatchingRewardOnHexIndicator : PoolableObject
{
    /// <summary>In degrees: how steeply the hand's camera looks down.</summary>
    private const float Tilt = 45;

    public required SceneObject VisualRoot { get; init; }

    public required Label RewardText { get; init; }

    public void SetRewardText(int reward) => RewardText.Text = reward.ToString(CultureInfo.InvariantCulture);

    public override void OnAfterRentFromPool()
    {
        base.OnAfterRentFromPool();
        // A saved tile may be older than the setting, without which it is a tile like any other.
        int reward = Runtime.Current.World.Find<MatchingRewardManager>() is { } manager && manager.IsEnabled() ? manager.GuaranteedReward : 0;
        VisualRoot.SetActive(reward > 0);
        SetRewardText(reward);
    }

    // The tile below it may be turned.
    protected override void OnLateFrame() => VisualRoot.Rotation = Rotations.Euler(Tilt, 0, 0);
}
