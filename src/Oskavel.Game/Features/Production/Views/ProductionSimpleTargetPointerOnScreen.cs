/*
 * Draws the badge of a building in view: a round face with a pin, the progress ring on it and the
 * area gain to its right. Build creates these nodes and Init then ties them to the building's
 * streams, so Init must come second. On late frames it also records where the face stands, as the
 * building's reward position.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>The badge over a building that is in view. Beside it stands what the pending tile would add to the building's area.</summary>
public sealed class ProductionSimpleTargetPointerOnScreen() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private const float Diameter = 62;

    /// <summary>The camera's height, and the badge's scale there.</summary>
    internal static readonly Curve ScaleFromHeight = Curve.Straight((15, 1), (40, 0.65f), (80, 0.35f));

    private ProductionSimple _production = null!;
    private ProductionBuildingAreaRewardIndicatorUI _gain = null!;
    private UiNode _face = null!;

    public ProductionBadge Badge { get; private set; } = null!;

    public void Init(ProductionSimple production)
    {
        _production = production;
        Badge.Follow(production).AddTo(_compositeDisposable);
        production.PendingGain.Subscribe(gain => _gain.Show(production.CoverType, gain)).AddTo(_compositeDisposable);
        // Read once per pointer, so switching the setting later doesn't add or remove the panel
        // here.
        if (ConfigAssets.Get<ProductionSimpleMangerConfig>().ShowDebugInfo)
            ProductionSimpleDebugUI.AddTo(_face, production, () => production.NextRewardCount).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(Diameter);
        // The scale falls with the camera's height: at 27.5, halfway between 15 and 40, it is
        // 0.825. The face and the gain are both children of this node, so they shrink together.
        UiNode lifted = AddLifted(new ZoomScaler { UsesHeight = true, ScaleFromZoom = ScaleFromHeight, MaxLift = 100 });
        Color color = Theme.Current.Panel.Color;
        _gain = ProductionBuildingAreaRewardIndicatorUI.AddTo(lifted, left: Diameter / 2);
        _face = lifted.AddBackground(new PanelStyle(new PanelShape { Radius = Diameter / 2, Shadow = 10 }, color), "Face");
        _face.SizeDelta = new Vector2(Diameter);
        ArrowRect = _face.AddIcon("pin", Diameter * 1.6f, color).Node;
        // The ring is 54 wide, which leaves a rim of 4 around it. The reward mark is 76 wide and
        // centred at -73, so it ends at -35, 4 short of the face's edge at -31. The gain item
        // keeps the same gap on the other side.
        Badge = ProductionBadge.AddTo(_face, Diameter - 8, rewardOffset: new Vector2(-Diameter / 2 - 42, 0));
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        // BuildingPointerOffScreen writes the same RewardPos while it is off screen. Without the
        // two checks the pointers would overwrite each other's position.
        if (!IsOffScreen)
            _production.RewardPos = InterfacePosOf(_face);
    }
}
