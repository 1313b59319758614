using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>The badge of a building that is out of view. It shows only while the pending tile would change the building's progress.</summary>
public sealed class BuildingPointerOffScreen() : TargetPointerBase(DisplayTypes.OffScreen)
{
    private const float Diameter = 68;

    private ProductionBuilding _production = null!;

    public ProductionBadge Badge { get; private set; } = null!;

    public void Init(ProductionBuilding production)
    {
        _production = production;
        Badge.Follow(production).AddTo(_compositeDisposable);
        production.PendingGain.Subscribe(gain => IsVisible = gain != 0).AddTo(_compositeDisposable);
    }

    public override void UpdateDir(Vector3 dir)
    {
        base.UpdateDir(dir);
        if (IsOffScreen)
            _production.RewardPos = InterfacePosOf(VisualRoot);
    }

    protected override void Build(UiNode root) =>
        Badge = ProductionBadge.AddToPin(AddPin(Diameter, rim: Theme.Current.Panel.Color).Node, Diameter, root);
}
