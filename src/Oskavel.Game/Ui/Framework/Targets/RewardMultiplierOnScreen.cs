using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Stands over a tile that multiplies what the pending tile earns.</summary>
public sealed class RewardMultiplierOnScreen() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private Label _multLabel = null!;

    public void Init(int rewardMult) => _multLabel.Text = $"×{rewardMult}";

    protected override void Build(UiNode root) => _multLabel = AddTag(Color.Parse("C8801A"));
}
