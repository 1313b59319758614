using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Stands over a tile that earns stars from a unique tile.</summary>
public sealed class UniqueEffectOnScreenIndicator() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private Label _effectAmount = null!;

    public void Init(int rewardAmount) => _effectAmount.Text = $"+{rewardAmount}";

    protected override void Build(UiNode root) => _effectAmount = AddTag(Theme.Current.AccentFace);
}
