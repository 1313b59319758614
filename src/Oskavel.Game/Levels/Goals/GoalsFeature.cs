/*
 * Plugs goals into the game: the manager object that runs them, a panel at the left of the HUD,
 * the same for each skin, and a developer page.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Levels.Goals;

/// <summary>What a level asks for besides stars.</summary>
public sealed class GoalsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<GoalsManager>];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Left, Order: 0, new UITemplate<GoalsPanelUI>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new GoalsDevMenuContent()];
}
