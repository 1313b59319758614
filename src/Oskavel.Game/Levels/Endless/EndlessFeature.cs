/*
 * Plugs endless lands into the game by listing their manager, HUD buttons, window and developer
 * page for the feature system to create.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Lands;

namespace Oskavel.Game.Levels.Endless;

/// <summary>Lands without a target, which the player keeps and returns to.</summary>
public sealed class EndlessFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<LocationsManager>];

    /// <summary>
    /// The skin is ignored here and in Windows, so each skin gets the same buttons and the same
    /// window.
    /// </summary>
    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Right, 0, new UITemplate<EndlessButtons>())];

    public override IReadOnlyList<WindowPrefabConfig> Windows(UISetTypes skin) =>
    [
        new(MainMenuStates.Endless, new UITemplate<LocationsWindow>()),
    ];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new EndlessDevMenuContent()];
}
