using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Stands over a tile that earns stars from a unique tile.</summary>
public sealed class UniqueEffectOnScreenIndicator() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private Label _effectAmount = null!;

    public void Init(int rewardAmount) => _effectAmount.Text = $"+{rewardAmount}";

    protected override void Build(UiNode root) => _effectAmount = AddTag(Theme.Current.Accent);
}
