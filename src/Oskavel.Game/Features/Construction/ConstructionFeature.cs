/*
 * Registers what the sale of blueprints consists of: the manager that prices and sells the slots,
 * the popup, the HUD button that opens it and a developer page. The button takes its visibility
 * from the manager's slots.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Construction;

/// <summary>Blueprints of super tiles that coins buy during a level.</summary>
public sealed class ConstructionFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<ConstructionManager>];

    /// <summary>
    /// The skin is not consulted, so each UI set gets the same popup.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<ConstructionUI>()];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Right, Order: 20, new UITemplate<ConstructionButton>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new ConstructionManagerDevMenuContent()];
}
